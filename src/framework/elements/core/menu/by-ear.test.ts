/*
 * Checks that `byEar` gives different spellings of a word the same form, and that it doesn't merge
 * words that sound different. Both columns of the table go through it, so neither has to be in the
 * reduced form.
 */
import { expect, test } from "vitest";
import { byEar } from "./by-ear";

test.each([
  ["Crédit", "credit"],
  ["ट्रांसफ़र", "ट्रान्सफर"],
  ["मोबाईल नम्बर", "मोबाइल नंबर"],
  ["ਚੈੱਕ ਬੁੱਕ", "ਚੈਕ ਬੁਕ"],
  ["મોબાઈલ રીચાર્જ", "મોબાઇલ રિચાર્જ"],
  ["ଚେକ୍", "ଚେକ"],
  ["ஸ்டேட்மெண்ட்", "ஸ்டேட்மென்ட்"],
  ["స్టేట్‌మెంట్", "స్టేట్మెంట్"],
  ["ಎಫ್‌ಡಿ", "ಎಫ್ಡಿ"],
  ["മൊബൈല്‍ ബാലന്‍സ്", "മൊബൈൽ ബാലൻസ്"],
  ["إلغاء البطاقة", "الغاء بطاقه"],
])("%s is found as %s", (one, other) => expect(byEar(one)).toBe(byEar(other)));

test("words that sound otherwise stay apart", () => {
  // Many of these differ in a single vowel. If two of the 11 got the same form, the set would be
  // smaller than the list.
  const words = ["कर", "कार", "कर्ज", "खाता", "खता", "चेक", "चोक", "बिल", "बैल", "लोन", "लेन"];
  expect(new Set(words.map(byEar)).size).toBe(words.length);
});
