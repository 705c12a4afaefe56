export { FileMultiSelectCamera as MultiSelectCamera } from '@/components/photos/FileMultiSelectCamera';
