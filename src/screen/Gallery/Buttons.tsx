export default function Buttons() {
  return null;
}
