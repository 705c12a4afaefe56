import { HtmlText } from '@/components/text/HtmlText';
import { deviceWidth } from '@/constants/tokens';
import { Paragraph } from '../shared/Block';

const tag = /<\/?[a-z][a-z\d]*(\s[^>]*)?\/?>/i;

/** E-mails that were written in the app are plain text, whose line breaks HTML would swallow. */
export const EmailBody = ({ text = '' }: { text?: string }) =>
  tag.test(text) ? <HtmlText html={text} width={deviceWidth() - 48} /> : <Paragraph text={text} />;
