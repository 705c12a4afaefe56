/*
 * Colours the headset drawing with a light blue bubble and dark blue parts.
 */
import { chatButton } from './chatButton';

export const IconChatBlue = chatButton({
  bubbleLeft: '#BFE8FF',
  bubbleRight: '#BFE8FF',
  band: '#00428D',
  pads: '#00428D',
  microphone: '#00428D',
});
