import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';

/** A position to be filled. */
export type RecruitmentPosition = {
  id: number;
  job_vacancies_name?: string;
  job_level_desc?: string;
  job_department_name?: string;
  job_quantity?: number;
  qtyRecruitment?: number;
  job_education_name?: string;
  age_range?: string;
  city_location_name?: string;
  /** 1 is a new post, 2 replaces `replace_user`. */
  job_reason?: number;
  /** 1 is within the approved headcount. */
  new_recruit_type?: number;
  replace_user?: string;
  job_desc?: string;
};

/** An asset to be bought. */
export type ShoppingItemLine = {
  id: number;
  sp_device_name?: string;
  sp_price?: Amount;
  sp_quantity?: Amount;
  /** How many are in stock. */
  sp_slt?: Amount;
  /** A key of `SHOPPING_METHOD`. */
  sp_method?: number;
  sp_receiver_list?: { user_erp_code: string; full_name: string; sp_receiver_quantity?: Amount }[];
  sp_device_detail?: string;
  sp_purpose?: string;
  sp_note?: string;
  /** The payments asked for it; "Y" is paid. */
  payment_ticket_id?: { ticket_id: Id; amount?: Amount; payment_status?: string }[];
};

/** What is to be paid. */
export type PaymentValues = {
  pm_type?: number;
  pm_type_name?: string;
  pm_value?: Amount;
  pm_svd?: string;
  pm_price?: Amount;
  pm_tax_percent?: Amount;
  pm_price_approved?: Amount;
  /** A key of `METHOD_PM`. */
  pm_method?: number;
  pm_ck_bank_name?: string;
  pm_ck_stk?: string;
  pm_ck_name?: string;
  pm_ck_bankbranch_name?: string;
  pm_purpose?: string;
  pm_17_waybill_number?: string;
  pm_attach?: {
    list_files?: { url: string }[];
    list_imgs?: string[];
    /** What the kind of payment asks for besides; each has names of its own. */
    values?: Record<string, unknown> & {
      pm_list_shopping?: (ShoppingItemLine & { ticket_id?: Id; amount_chosen?: Amount })[];
    };
  };
};

/** A complaint whose customer is compensated. */
export type CompensationValues = {
  ComplaintCaseInfo?: {
    status?: string;
    bill?: string;
    complaintCaseType?: string;
    customer_name?: string;
    customerPhone?: string;
  }[];
  /** The goods: how many there are, sold off and in stock, and what they are worth. */
  CaseInventoryInfo?: {
    itemName?: string;
    quantity?: number;
    inventedQty?: number;
    wHQty?: number;
    toPrice?: Amount;
    priceQty?: Amount;
    wHPrice?: Amount;
  }[];
  CaseDocumentInfo?: {
    name?: string;
    createdDate?: string;
    checkDate?: string;
    returnDocDate?: string;
    contractPay?: Amount;
    description?: string;
  }[];
  /** What the branch and the employee held responsible pay each month. */
  CaseFineInfo?: {
    fineAmount?: Amount;
    numberOfMount?: number;
    type?: string;
    orgTrx?: string;
    bPartnerAssignCode?: string;
    description?: string;
  }[];
};

/** What one department has settled with somebody who leaves. */
export type ClearanceSection = {
  user_erp_code?: string;
  assignerValue?: string;
  assigneeCode?: string;
  assigneeMail?: string;
  assignDate?: string;
  isApproved?: boolean;
  isDelay?: boolean;
  reason?: string;
  note?: string;
  other?: string;
  value?: Amount;
  /** 1: the employee owes the amount, -1: the company does. */
  debtType?: number;
  details_list?: object[];
};

/** Who leaves, and by the keys of `RESIGNATION_TICKET_ROLE` what each department has settled. */
export type ResignationValues = {
  pm_type_name?: string;
  pm_value?: string;
  user_erp_code?: string;
  full_name?: string;
  org_id?: string;
  org_name?: string;
  pos_id?: string;
  pos_name?: string;
  department_code?: string;
  department_name?: string;
  sub_department_code?: string;
  sub_department_name?: string;
  position_id?: string;
  position_name?: string;
  block_id?: Id;
  block_name?: string;
  contract_type?: Id;
  contract_name?: string;
  partner_parent_code?: string;
  partner_parent_name?: string;
} & { [key: string]: ClearanceSection | Id | null | undefined };

/** Bills whose charges are reduced. */
export type DeductionValues = {
  bill_deduct_code?: string;
  ticket_status?: string;
  deduct_total_amt?: Amount;
  datetrx?: string;
  bill_deduct_note?: string;
  list_files?: { url: string }[];
  list_imgs?: { url: string }[];
  list_details?: {
    bill: string;
    /** "Y": within the period. */
    period?: string;
    dateacct?: string;
    adjust_reason_code?: string;
    bill_control_amt?: Amount;
    bill_totalfee?: Amount;
    discount_rate?: Amount;
    deduct_amt?: Amount;
    bill_deducted_amt?: Amount;
    shipper_province?: string;
    receiver_province?: string;
    note?: string;
  }[];
};

/** An account that an employee is to get in an application. */
export type AccountRequestLine = {
  id: number;
  user_erp_code: string;
  full_name?: string;
  email?: string;
  phone?: string;
  applicationId?: Id;
  applicationName?: string;
  /** "CMS", "TIC", "TML", "CRM", "ERP" or "PMS". */
  appType?: string;
  org_id?: Id;
  org_name?: string;
  groupName?: string;
  groupId?: Id;
  roleCMSName?: string;
  roleCMSId?: Id;
  roleTicketName?: string;
  roleTicketId?: Id;
  isAdminCRM?: Amount;
  roleCRMName?: string;
  roleCRMId?: Id;
  groupCRMName?: string;
  groupCRMId?: Id;
  positionName?: string;
  posName?: string;
  posCode?: string;
  positionId?: Id;
  roleName?: string;
  roleId?: Id;
  wareHouseName?: string;
  wareHouseId?: Id;
  postOfficeName?: string;
  postOfficeId?: Id;
  postOfficeValue?: string;
  blockId?: Id;
  blockName?: string;
  departmentCode?: string;
  departmentName?: string;
  postId?: Id;
  postName?: string;
  noteItem?: string;
  /** Nothing while nobody has decided. */
  isApproved?: boolean | null;
  approvalValue?: string;
  approvalCode?: string;
  note?: string;
};

/** What a ticket is about, by its kind. */
export type TicketValues = {
  recruitment: RecruitmentPosition[];
  shopping: ShoppingItemLine[];
  payment: PaymentValues[];
  compensation: CompensationValues;
  resignation: ResignationValues[];
  deduction: DeductionValues;
  accounts: AccountRequestLine[];
};
