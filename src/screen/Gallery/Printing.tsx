export default function Printing() {
  return null;
}
