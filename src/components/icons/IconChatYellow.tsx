/*
 * Colours the headset drawing with a two-tone yellow bubble and grey parts.
 */
import { chatButton } from './chatButton';

export const IconChatYellow = chatButton({
  bubbleLeft: '#FDD800',
  bubbleRight: '#FABE2C',
  band: '#474F54',
  pads: '#575F64',
  microphone: '#32393F',
});
