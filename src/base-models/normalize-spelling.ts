/** In the order of their block's letters: the scripts of India have each sound at the same place. */
const devanagari = 0x900;

/** The letters that close a syllable in Malayalam, and those that they stand for. */
const closing: Record<string, string> = { ൺ: "ണ", ൻ: "ന", ർ: "ര", ൽ: "ല", ൾ: "ള", ൿ: "ക" };

/**
 * What people don't tell apart when they write down what they say: vowels by their length, a nasal before another letter (but "y",
 * with which India's words are bent), and in Arabic letters at a word's end, with or without an article before it.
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

/** One form for all ways in which a word is written: "Crédit" and "credit", "नम्बर" and "नंबर", "ਚੈੱਕ" and "ਚੈਕ". */
export function normalizeSpelling(text: string): string {
  if (/^[ -~]*$/.test(text)) return text.toLowerCase(); // so are most of a long list's
  const plain = text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f\u0640\u064b-\u0655\u0a71\u200c\u200d]/g, "") // accents, doubled letters, joiners
    .normalize("NFC") // "o" is one vowel, not "e" and "a"
    .replaceAll("\u0a70", "\u0a02")
    .replace(/([ൺ-ൿ])്?/g, (_, letter) => `${closing[letter]}്`) // some keyboards write both
    .replace(/[ଶଷ]/g, "ସ")
    .replace(/[\u0900-\u0d7f]/g, (letter) => String.fromCharCode(devanagari + (letter.charCodeAt(0) % 0x80)));
  return alike.reduce((said, [written, sound]) => said.replace(written, sound), plain);
}
