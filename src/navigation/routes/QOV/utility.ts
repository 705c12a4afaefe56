/*
 * Registers the courier's utility routes: chat, party check-in, profile, phone book, camera
 * settings and surveys. Among the entries of the table only `ChatScreen` has declared params, and
 * its pair names `room`, one of the three fields that the `Chat` type requires.
 */
import type { ChatParticipant } from '@/api/courier/chats';
import type { ErpEmployeeRecord } from '@/api/courier/staff';
import ChatScreen from '@/screen/QOV/Utility/chat/ChatScreen';
import StartChat from '@/screen/QOV/Utility/chat/StartChat';
import CheckInYEP from '@/screen/QOV/Utility/party/CheckInYEP';
import CheckInYEPAdmin from '@/screen/QOV/Utility/party/CheckInYEPAdmin';
import EmpInfoQov from '@/screen/QOV/Utility/profile/EmpInfoQov';
import PhoneBook from '@/screen/QOV/Utility/screen/Phonebook/PhoneBook';
import SettingCamera from '@/screen/QOV/Utility/SettingCamera';
import HappyNess from '@/screen/QOV/Utility/surveys/HappyNess';
import Rating360 from '@/screen/QOV/Utility/surveys/Rating360';
import { CustomerLeave, CustomerNew, Danhsachkhaosat, EnpsEmp } from '@/screen/QOV/Utility/surveys/SurveyPages';
import type { Screens } from '../../params';

/**
 * Kept as a type of its own because a second route extends it with a `token`. A field added here
 * becomes required for the callers of both.
 */
type Chat = { room: string; currentUser: ErpEmployeeRecord; userto: ChatParticipant };

declare module '../../params' {
  interface RouteParams {
    ChatScreen: Chat;
    // The screens of calls are still to come.
    CallPhone: Chat & { token: string };
    CallScreen: { stringeeuserId: string; action: 'call' };
  }
}

export const utility: Screens = {
  ChatScreen: ['room', () => ChatScreen],
  // From here on the routes declare no params in this file, so plain functions are enough.
  CheckInYEP: () => CheckInYEP,
  CheckInYEPAdmin: () => CheckInYEPAdmin,
  // This component shares the module `SurveyPages` with `CustomerNew`, `Danhsachkhaosat` and
  // `EnpsEmp`, while `HappyNess` and `Rating360` have modules of their own.
  CustomerLeave: () => CustomerLeave,
  CustomerNew: () => CustomerNew,
  Danhsachkhaosat: () => Danhsachkhaosat,
  EmpInfoQov: () => EmpInfoQov,
  EnpsEmp: () => EnpsEmp,
  HappyNess: () => HappyNess,
  PhoneBook: () => PhoneBook,
  Rating360: () => Rating360,
  SettingCamera: () => SettingCamera,
  StartChat: () => StartChat,
};
