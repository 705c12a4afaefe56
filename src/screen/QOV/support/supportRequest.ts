import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import type { createTicketCs, SupportRequestKind, TicketErpUser } from '@/api/tickets/supportRequests';
import { baseUrls } from '@/constants/settings';
import type { Photo } from '@/platform/images';
import { required, type Rules } from '@/utils/rules';

export type SupportRequestForm = {
  title: string;
  description: string;
  due_date_at: string;
  priority: string;
  request_typeChild?: SupportRequestKind;
  emp?: TicketErpUser;
  reporter?: TicketErpUser;
  group?: { id: Id; name?: string };
  /** One that is stored keeps its path: each further try sends the same request, also after a restart. */
  pictures: (Photo & { path?: string })[];
};

export const emptyRequest: SupportRequestForm = {
  title: '',
  description: '',
  due_date_at: '',
  priority: '',
  pictures: [],
};

export const rules: Rules<SupportRequestForm> = {
  title: required,
  emp: (emp) => required(emp?.user_erp_code),
  due_date_at: required,
  request_typeChild: required,
  priority: required,
};

/** A kind brings its group and its reporter. One without a group takes the assignee away too. */
export function withKind(kind: SupportRequestKind): Partial<SupportRequestForm> {
  const [code, name = ''] = kind.emp_approval?.split('-') ?? [];
  return {
    request_typeChild: kind,
    reporter: code ? { user_erp_code: code, id: code, name } : undefined,
    ...(kind.group_id ? { group: { id: kind.group_id, name: kind.group_name } } : { group: undefined, emp: undefined }),
  };
}

/** The request to send, for a form that has passed its rules. `paths` are those of its stored pictures. */
export const requestBody = (
  form: SupportRequestForm,
  assigner_code: string,
  paths: string[],
): Parameters<(typeof createTicketCs)['carryOut']>[0] => ({
  title: form.title,
  assignee_code: form.emp?.user_erp_code,
  assigner_code,
  reporter_code: form.reporter?.user_erp_code ?? '',
  group_id: form.group?.id ?? 0,
  due_date_at: dayjs(form.due_date_at).toISOString(),
  priority: form.priority,
  description: form.description,
  utm_source: 'APP_ORVI',
  request_type_id: form.request_typeChild!.id,
  request_type_code: form.request_typeChild!.request_code,
  list_img: paths.map((name, uid) => ({ uid, name, url: `${baseUrls.baseUrlCDN}${name}` })),
  not_send_mail: false,
});
