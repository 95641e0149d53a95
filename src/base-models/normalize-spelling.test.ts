/*
 * Checks which spellings count as the same word. Both sides of a pair are normalized, so the table
 * doesn't fix the form they are reduced to.
 */
import { expect, test } from "vitest";
import { normalizeSpelling } from "./normalize-spelling";

test.each([
  ["Crédit", "credit"],
  ["ट्रांसफ़र", "ट्रान्सफर"],
  ["मोबाईल नम्बर", "मोबाइल नंबर"],
  ["कर्मचाऱ्याला", "कर्मचार्‍याला"],
  ["ਚੈੱਕ ਬੁੱਕ", "ਚੈਕ ਬੁਕ"],
  ["મોબાઈલ રીચાર્જ", "મોબાઇલ રિચાર્જ"],
  ["ଚେକ୍", "ଚେକ"],
  ["ஸ்டேட்மெண்ட்", "ஸ்டேட்மென்ட்"],
  ["స్టేట్‌మెంట్", "స్టేట్మెంట్"],
  ["ಎಫ್‌ಡಿ", "ಎಫ್ಡಿ"],
  ["ଷ୍ଟେଟମେଣ୍ଟ", "ସ୍ଟେଟମେଣ୍ଟ"],
  ["സ്റ്റേറ്റ്മെൻ്റ്", "സ്റ്റേറ്റ്മെന്റ്"],
  ["മൊബൈല്‍ ബാലന്‍സ്", "മൊബൈൽ ബാലൻസ്"],
  ["إلغاء البطاقة", "الغاء بطاقه"],
])("%s is found as %s", (one, other) => expect(normalizeSpelling(one)).toBe(normalizeSpelling(other)));

test("words that sound different don't match", () => {
  const words = ["कर", "कार", "कर्ज", "खाता", "खता", "चेक", "चोक", "बिल", "बैल", "लोन", "लेन"];
  // Two words with the same result would make the set smaller. "खाता" and "खता" stay apart as no
  // rule drops the vowel sign "ा".
  expect(new Set(words.map(normalizeSpelling)).size).toBe(words.length);
});
