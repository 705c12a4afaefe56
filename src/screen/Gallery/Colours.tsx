export default function Colours() {
  return null;
}
