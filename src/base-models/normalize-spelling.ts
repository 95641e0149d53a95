/**
 * The start of the Devanagari block. The scripts of India have each sound at the same place in their blocks, so all of them are converted
 * to this one.
 */
const devanagari = 0x900;

/** Malayalam letters that close a syllable, and the usual letters for these sounds. */
const closing: Record<string, string> = { ൺ: "ണ", ൻ: "ന", ർ: "ര", ൽ: "ല", ൾ: "ള", ൿ: "ക" };

/**
 * Spellings that people mix up as they sound alike: long and short vowels, a nasal before another consonant (except "y", which is common in
 * inflected words) and, in Arabic, some letters at the end of a word and the article before it.
 */
const alike: [RegExp, string][] = [
  [/[ङञणन\u0929म]्(?=[क-मर-ह])|ँ/g, "ं"],
  [/ऱ/g, "र"],
  [/[़्ः\u0955-\u0957]/g, ""],
  [/ष/g, "श"],
  [/ई/g, "इ"],
  [/ऊ/g, "उ"],
  [/[ऍ-ऐ]/g, "ए"],
  [/[ऑ-औ]/g, "ओ"],
  [/ी/g, "ि"],
  [/ू/g, "ु"],
  [/[ॅ-ै]/g, "े"],
  [/[ॉ-ौ]/g, "ो"],
  [/(?<!\p{L})ال(?=\p{L}{3})/gu, ""],
  [/ة/g, "ه"],
  [/ى/g, "ي"],
];

/** Returns the same text for all spellings of a word: "Crédit" and "credit", "नम्बर" and "नंबर", "ਚੈੱਕ" and "ਚੈਕ". */
export function normalizeSpelling(text: string): string {
  if (/^[ -~]*$/.test(text)) return text.toLowerCase(); // a shortcut for plain ASCII, as most texts of a long list are
  const plain = text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f\u0640\u064b-\u0655\u0a71\u200c\u200d]/g, "") // accents, doubled letters, joiners
    .normalize("NFC") // rejoins vowels that NFD has split, such as "o" into "e" and "a"
    .replaceAll("\u0a70", "\u0a02")
    .replace(/([ൺ-ൿ])്?/g, (_, letter) => `${closing[letter]}്`) // some keyboards add a virama to these letters
    .replace(/[ଶଷ]/g, "ସ")
    .replace(/[\u0900-\u0d7f]/g, (letter) => String.fromCharCode(devanagari + (letter.charCodeAt(0) % 0x80)));
  return alike.reduce((said, [written, sound]) => said.replace(written, sound), plain);
}
