export default function Calendars() {
  return null;
}
