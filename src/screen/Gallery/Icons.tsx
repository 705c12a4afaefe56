export default function Icons() {
  return null;
}
