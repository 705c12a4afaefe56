/*
 * Holds the comment thread of a product: loading it, deciding who may do what, and sending new
 * comments, replies, edits and removals. What is typed sits in one text for each kind, and at most
 * one field is open under a row. All sending goes through one action, which checks login and text,
 * calls the service, reports success, tidies the fields and reloads the thread. New entries go
 * through the record kind, changes to old ones through useChange.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import {
  CreateCommentProduct,
  ListCommentProduct,
  UpdateCommentsProduct,
  type ProductComment,
  type ShopProductRecord,
} from '@/api/courier/shopProducts';
import { recordKind } from '@/components/data/records/kinds';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { isSameId } from '@/utils/ids';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { loginFirst } from './useLoginReminder';

export const commentFirst = 'Vui lòng nhập bình luận!';

const successes = {
  comment: 'Bình luận thành công!',
  reply: 'Bình luận thành công!',
  edit: 'Chỉnh sửa thành công!',
  remove: 'Xóa thành công!',
};

/** The one field that is open under a comment or a reply. */
type OpenField = { kind: 'reply' | 'edit'; id: Id };

/** Only who offers the product answers, and only they touch the answers. */
export function rightsOf(user: string | undefined, uploader: string | undefined, author: string, isReply: boolean) {
  // The test for a user comes first because two missing codes are equal too: without it, someone
  // not logged in would count as the uploader of a product that has none.
  const isUploader = !!user && user === uploader;
  const isAuthor = !!user && user === author;
  return isReply
    ? { reply: false, edit: isUploader, remove: isUploader }
    : { reply: isUploader, edit: isAuthor, remove: isAuthor || isUploader };
}

/** A comment, or a reply to the one that it names. */
export const newComment = recordKind(
  {
    name: 'shopComment',
    subApp: 'Ecom',
    make: CreateCommentProduct,
    about: ({ productvalue, comment_id }) => [productvalue, comment_id],
  },
  async ({ productvalue, comment_id }) => {
    const { Data } = await ListCommentProduct({ ProductCode: productvalue });
    // Looks where the new entry would stand: among the comments for the id 0, otherwise in the
    // Detail of the comment being answered. If that comment is gone, the result is undefined.
    return comment_id === 0 ? Data : Data?.find(({ CommentID }) => isSameId(CommentID, comment_id))?.Detail;
  },
  {
    newBy: 'list',
    shown: ({ PartnerValue, Comment }) => ({ partnerCode: PartnerValue, Note: Comment }),
    keyOf: ({ CommentID }) => CommentID,
    tell: ({ Comment }) => Comment,
  },
);

/**
 * Puts each comment before its own replies in one flat list, so 1 with replies 5 and 6, then 2, is
 * searched as 1, 5, 6, 2. The default covers undefined only; a null list is caught by the optional
 * call.
 */
const commentIn = (comments: ProductComment[] | null = [], id: Id) =>
  comments?.flatMap((one) => [one, ...(one.Detail ?? [])]).find(({ CommentID }) => CommentID === id);

/** The comments on a product, and what the user is writing. A text leaves its field once the service has it. */
export function useThread({ value, uploadercode }: ShopProductRecord) {
  const user = useCourier()?.partnerId;
  const thread = useLoad(ListCommentProduct, [{ ProductCode: value }], { asksOnReturn: 'toApp' });
  const comments = thread.data?.Data ?? [];
  const [texts, setTexts] = useState({ comment: '', reply: '', edit: '' });
  const [open, setOpen] = useState<OpenField>();
  const make = useMake(newComment);

  // Builds on the state before, not on the rendered one, so that writes to two kinds in a row do
  // not undo each other.
  const write = (kind: keyof typeof texts, text: string) => setTexts((before) => ({ ...before, [kind]: text }));

  const { change } = useChange<ProductComment>({
    // Finds the comment by its id in what thread.current() gives, not in the list on the screen.
    read: async ({ CommentID }) => commentIn((await thread.current())?.Data, CommentID),
    rows: [{ label: 'Bình luận', value: ({ Comment }) => Comment }],
  });

  // Editing and removing share one service call, told apart by isDelete. Only an edit hands over
  // the new text as edits.
  async function update(id: Id, isDelete: 'N' | 'Y') {
    const shown = commentIn(comments, id);
    const Comment = texts.edit;
    const edits = isDelete === 'N' ? { Comment } : undefined;
    if (shown) await change(UpdateCommentsProduct, ({ CommentID }) => [{ CommentID, Comment, isDelete }], shown, edits);
  }

  /** A new comment has the id 0, a reply that of its comment. */
  const [send, isSending] = useAction(async (_, kind: keyof typeof successes, id: Id) => {
    if (!user) return showErrorMessage(loginFirst);
    // A removal has no text to check. Text made of spaces alone is refused, though otherwise it is
    // sent just as typed.
    if (kind !== 'remove' && !texts[kind].trim()) return showErrorMessage(commentFirst);

    if (kind === 'comment' || kind === 'reply')
      await make([{ partnerCode: user, productvalue: value, Note: texts[kind], comment_id: id }]);
    else await update(id, kind === 'remove' ? 'Y' : 'N');

    showSuccessMessage(successes[kind]);
    if (kind !== 'remove') write(kind, '');
    // Kinds are compared so that sending a new comment leaves a reply or edit still open under a
    // row.
    if (kind === open?.kind) setOpen(undefined);
    await thread.reload();
  });

  // Binds a text to the kind and id that it will be sent with. The field on top uses the id 0,
  // which marks a new comment.
  const fieldOf = (kind: keyof typeof texts, id: Id) => ({
    value: texts[kind],
    onChangeText: (text: string) => write(kind, text),
    onSend: () => send(kind, id),
  });

  return {
    comments,
    retry: thread.retry,
    isSending,
    rightsOf: ({ PartnerValue }: ProductComment, isReply: boolean) =>
      rightsOf(user, uploadercode, PartnerValue, isReply),
    field: fieldOf('comment', 0),
    // Gives false for the rows without the open field. The kind of the open field picks the text,
    // so reply and edit never show each other's.
    fieldUnder: ({ CommentID }: ProductComment) => open?.id === CommentID && fieldOf(open.kind, CommentID),
    reply({ CommentID }: ProductComment) {
      setOpen({ kind: 'reply', id: CommentID });
      // Opening a reply closes an edit, as there is one open field, so the edit's leftover text
      // goes too.
      write('edit', '');
    },
    edit({ CommentID, Comment }: ProductComment) {
      setOpen({ kind: 'edit', id: CommentID });
      // The edit starts from the present wording, so that the user changes it instead of typing it
      // anew.
      write('edit', Comment);
    },
    remove({ CommentID }: ProductComment, isReply: boolean) {
      if (isReply && open?.kind === 'edit') setOpen(undefined);
      void send('remove', CommentID);
    },
  };
}
