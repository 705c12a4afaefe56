/** What has been typed into a text. Nothing where something has been typed over, or deleted. */
function typedInto(before: string, after: string) {
  let at = 0;
  while (at < before.length && before[at] === after[at]) at += 1;
  return after.slice(at, after.length - before.length + at);
}

// In milliseconds. A scanner needs 1 to 4 for a key, to which a busy phone adds; nobody types as fast as that.
const pause = 300;
const perKey = 50;
const shortestCode = 4;
/** No name and no note, whose letters come as fast where the phone was busy while they were typed. */
const looksLikeCode = (text: string) => /^\S*\d\S*$/.test(text.trim());

/** Tells what a scanner types into a field from what its user does. */
export function watchKeys() {
  let [keys, waited, drawnAt] = [0, 0, 0];
  let [before, typed, code] = ['', '', ''];
  let isOpen = false;

  /**
   * For Return, and when the cursor leaves. Answers what a scanner has typed, what the field held before, and whether that
   * was typed by hand and never ended.
   */
  function end() {
    const isFast = keys >= shortestCode && waited + Date.now() - drawnAt < keys * perKey;
    [drawnAt, typed] = [0, ''];
    return isFast && looksLikeCode(code) ? { code, before, isOpen } : undefined;
  }

  return {
    end,
    /** The field showed `shown`, whatever was typed: it may refuse letters. In a long text Return is one of them. */
    type(text: string, shown: string) {
      const wait = Date.now() - drawnAt;
      if (wait > pause) {
        isOpen = shown !== '' && shown === typed;
        [keys, waited, before, typed, code] = [0, 0, shown, shown, ''];
      } else waited += wait;
      const goesOn = text.length > typed.length && text.startsWith(typed);
      const added = typedInto(goesOn ? typed : shown, text);
      code = added ? code + added : text;
      [keys, typed, drawnAt] = [keys + 1, text, Date.now()];
      void Promise.resolve().then(() => (drawnAt &&= Date.now())); // the next key may have come meanwhile
      return code.endsWith('\n') ? end() : undefined;
    },
  };
}
