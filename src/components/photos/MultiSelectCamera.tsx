export { FileMultiSelectCamera as MultiSelectCamera } from './FileMultiSelectCamera';
