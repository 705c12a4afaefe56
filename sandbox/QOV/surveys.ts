/*
 * Supplies the survey questions, collects votes and serves four small web pages. Questions and
 * pages are fixed data made by helper functions, and the votes are the only state. The array that
 * receives them is returned, so the caller can read what was sent. The pages are plain HTML whose
 * radio buttons send nothing back.
 */
import type { Operation } from '../../src/api/client/engine';
import { getEvulation, getQuestionList, voteHappyNess } from '../../src/api/courier/surveys';
import type { Answers } from '../frame';

/**
 * Answer ids come from the question id: question 2 has 20, 21 and 22. They stay unique while a
 * question has at most ten answers. Each answer starts unselected.
 */
const question = (
  questionId: number,
  questionContent: string,
  isSingleChoice: string,
  answers: string[],
  choiceType = 'choice',
) => ({
  questionId,
  questionContent,
  choiceType,
  isSingleChoice,
  featureId: 3,
  voteStatus: 0,
  answerList: answers.map((answerContent, n) => ({ answerId: questionId * 10 + n, answerContent, value: false })),
});

/**
 * The first question takes one answer, the second several. The third is free text, and its only
 * entry labels the field.
 */
const questions = [
  question(1, 'Bạn có hài lòng với công việc hiện tại không?', 'Y', ['Rất hài lòng', 'Hài lòng', 'Chưa hài lòng']),
  question(2, 'Điều gì khiến bạn gắn bó với công ty?', 'N', ['Thu nhập', 'Đồng nghiệp', 'Cơ hội phát triển']),
  question(3, 'Bạn muốn công ty cải thiện điều gì?', 'N', ['Ý kiến của bạn'], 'text_input'),
];

/**
 * The radio buttons share one name, so the browser lets only one be chosen.
 */
const form = (asked: string, choices: string[]) =>
  `<p>${asked}</p>${choices.map((choice) => `<label><input type="radio" name="answer">${choice}</label>`).join('')}`;

const style = `body { margin: 16px; font: 15px/1.4 sans-serif } h2 { font-size: 18px } ul { padding: 0 } input { margin: 0 }
  label, li { display: flex; align-items: center; gap: 10px; margin: 8px 0; padding: 13px; border: 1px solid #dce0e4; border-radius: 8px }`;

/** The survey pages of the company's site: heading and body. */
const pages = {
  enps: ['Gắn kết nhân viên', form('Bạn có giới thiệu công ty cho bạn bè không?', ['Chắc chắn', 'Có thể', 'Không'])],
  customerleave: ['Khách hàng cũ', form('Vì sao khách ngừng gửi hàng?', ['Giá cước', 'Giao chậm', 'Lý do khác'])],
  customernew: ['Khách hàng hiện tại', form('Khách đánh giá dịch vụ thế nào?', ['Tốt', 'Bình thường', 'Chưa tốt'])],
  danhsachdanhgia: [
    'Khảo sát đã thực hiện',
    '<ul><li>Dược phẩm An Khang: Tốt</li><li>Thời trang Mộc: Bình thường</li></ul>',
  ],
};

/** Answers the votes that have come in. */
export function surveys({ answer }: Answers) {
  // The element type is taken from the operation's own first parameter, so it follows any change
  // there.
  const votes: Parameters<(typeof voteHappyNess)['carryOut']>[0][] = [];

  answer(getQuestionList, () => ({ success: true, data: questions }));
  // push returns the new length, which is at least 1, so each vote is stored and reported as a
  // success in one step.
  answer(voteHappyNess, (vote) => ({ success: votes.push(vote) > 0 }));
  answer(getEvulation, () => ({ success: false }));

  // Each key is the last part of the page's address, so renaming one moves the page.
  for (const [path, [title, body]] of Object.entries(pages)) {
    // The text is put together once, at registration, as it does not depend on the request.
    const html = `<!doctype html><html lang="vi"><meta name="viewport" content="width=device-width"><title>${title}</title><style>${style}</style><body><h2>${title}</h2>${body}`;
    // A new Response is made for each request because a body can be read only once. The charset
    // keeps the Vietnamese letters intact.
    answer(
      { address: `GET baseUrlWEBQOV/orvi/${path}` } as Operation,
      () => new Response(html, { headers: { 'Content-Type': 'text/html; charset=utf-8' } }),
    );
  }
  return votes;
}
