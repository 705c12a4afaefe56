/*
 * Registers eight HRM approval routes, each as a function that returns its screen component rather
 * than as the component itself. The imported binding is read only when the function is called, so
 * building this table doesn't need the screen modules to have finished loading, which matters if
 * one of them imports back into navigation.
 */
import ApproveAddTimeKeeping from '@/screen/HRM/approvals/ApproveAddTimeKeeping';
import ApproveHolidayEMP from '@/screen/HRM/approvals/ApproveHolidayEMP';
import DuyetNgayCong from '@/screen/HRM/approvals/DuyetNgayCong';
import DuyetNghiPhep from '@/screen/HRM/approvals/DuyetNghiPhep';
import DuyetOT from '@/screen/HRM/approvals/DuyetOT';
import DuyetTheoThang from '@/screen/HRM/approvals/DuyetTheoThang';
import SelectDuyet from '@/screen/HRM/approvals/SelectDuyet';
import SelectEmployee from '@/screen/HRM/approvals/SelectEmployee';
import type { Screens } from '../../params';

export const approvals: Screens = {
  ApproveAddTimeKeeping: () => ApproveAddTimeKeeping,
  ApproveHolidayEMP: () => ApproveHolidayEMP,
  DuyetNgayCong: () => DuyetNgayCong,
  DuyetNghiPhep: () => DuyetNghiPhep,
  DuyetOT: () => DuyetOT,
  DuyetTheoThang: () => DuyetTheoThang,
  SelectDuyet: () => SelectDuyet,
  SelectEmployee: () => SelectEmployee,
};
