import { useState } from 'react';

import {
  CreateCommentProduct,
  ListCommentProduct,
  UpdateCommentsProduct,
  type ProductComment,
  type ShopProductRecord,
} from '@/api/courier/shopProducts';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { loginFirst } from './useLoginReminder';

export const commentFirst = 'Vui lòng nhập bình luận!';

/** The one field that is open under a comment or a reply. */
type Draft = { kind: 'reply' | 'edit'; id: number; text: string };

/** Only who offers the product answers, and only they touch the answers. */
export function rightsOf(user: string | undefined, uploader: string | undefined, author: string, isReply: boolean) {
  const isUploader = !!user && user === uploader;
  const isAuthor = !!user && user === author;
  return isReply
    ? { reply: false, edit: isUploader, remove: isUploader }
    : { reply: isUploader, edit: isAuthor, remove: isAuthor || isUploader };
}

/** The comments on a product, and what the user is writing. A text leaves its field once the service has it. */
export function useThread({ value, uploadercode }: ShopProductRecord) {
  const user = useCourier()?.partnerId;
  const thread = useLoad(ListCommentProduct, [{ ProductCode: value }], { asksOnReturn: false });
  const [text, setText] = useState('');
  const [draft, setDraft] = useState<Draft>();

  /** A new comment has the id 0, a reply that of its comment. "N" edits, "Y" deletes. */
  const [send, isSending] = useAction(async (_, words: string, id: number, isDelete?: 'N' | 'Y') => {
    if (!user) return showErrorMessage(loginFirst);
    if (isDelete !== 'Y' && !words.trim()) return showErrorMessage(commentFirst);

    if (isDelete) await UpdateCommentsProduct({ CommentID: id, Comment: words, isDelete });
    else await CreateCommentProduct({ partnerCode: user, productvalue: value, Note: words, comment_id: id });

    showSuccessMessage(
      isDelete ? { N: 'Chỉnh sửa thành công!', Y: 'Xóa thành công!' }[isDelete] : 'Bình luận thành công!',
    );
    if (id === 0) setText('');
    else if (isDelete !== 'Y') setDraft(undefined);
    thread.reload();
  });

  return {
    comments: thread.data?.Data ?? [],
    retry: thread.retry,
    isSending,
    rightsOf: ({ PartnerValue }: ProductComment, isReply: boolean) =>
      rightsOf(user, uploadercode, PartnerValue, isReply),
    field: { value: text, onChangeText: setText, onSend: () => send(text, 0) },
    fieldUnder: ({ CommentID }: ProductComment) =>
      draft?.id === CommentID && {
        value: draft.text,
        onChangeText: (typed: string) => setDraft({ ...draft, text: typed }),
        onSend: () => send(draft.text, draft.id, draft.kind === 'edit' ? 'N' : undefined),
      },
    reply: ({ CommentID }: ProductComment) =>
      setDraft({ kind: 'reply', id: CommentID, text: draft?.kind === 'reply' ? draft.text : '' }),
    edit: ({ CommentID, Comment }: ProductComment) => setDraft({ kind: 'edit', id: CommentID, text: Comment }),
    remove: ({ CommentID }: ProductComment) => send(draft?.kind === 'edit' ? draft.text : '', CommentID, 'Y'),
  };
}
