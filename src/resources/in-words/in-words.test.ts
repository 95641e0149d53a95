/*
 * Checks the amounts in words of each listed language against known sentences. Most cases pass a
 * language's rules straight to sayAmount, so they depend neither on the user's language nor on
 * loading. The last check goes through inWords, which uses the language chosen below.
 */
import { inr } from "@sandbox/data/amounts";
import { expect, test, vi } from "vitest";
import type { InWords } from "./in-words";

// Has to come before the import, as the module picks its language file while it loads.
sessionStorage.setItem("user-locale", "hi");
const { inWords, sayAmount } = await import("./in-words");

/**
 * Loaded eagerly, so that the rules are at hand by path without waiting.
 */
const languages = import.meta.glob<InWords>("./languages/*.ts", { eager: true, import: "default" });

test("amounts are written as is usual in each language", async () => {
  // 0.5 splits into 0 rupees and 50 paise, and the zero is left out, whereas an amount of 0 is
  // written as zero rupees. 1e13 is 1,000,000 crores, and that count is written in lakhs again:
  // ten lakh crore.
  const cases: [language: string, amount: number, words: string][] = [
    ["hi", 0.5, "पचास पैसे मात्र"],
    ["hi", 1100, "एक हज़ार एक सौ रुपये मात्र"],
    ["hi", 1e13, "दस लाख करोड़ रुपये मात्र"],
    ["gu", 571837.84, "પાંચ લાખ એકોતેર હજાર આઠસો સાડત્રીસ રૂપિયા ચોર્યાસી પૈસા માત્ર"],
    ["mr", 100100, "एक लाख शंभर रुपये फक्त"],
    ["mr", 150, "एकशे पन्नास रुपये फक्त"],
    ["pa", 37, "ਸੈਂਤੀ ਰੁਪਏ ਮਾਤਰ"],
    ["or", 0, "ଶୂନ୍ୟ ଟଙ୍କା ମାତ୍ର"],
    ["ta", 571837.84, "ஐந்து லட்சத்து எழுபத்து ஓராயிரத்து எண்ணூற்று முப்பத்து ஏழு ரூபாய் எண்பத்து நான்கு பைசா மட்டும்"],
    ["ta", 1, "ஒரு ரூபாய் மட்டும்"],
    ["te", 2101100, "ఇరవై ఒక్క లక్షల ఒక వెయ్యి వంద రూపాయలు మాత్రమే"],
    ["te", 1010000000, "నూట ఒక్క కోట్ల రూపాయలు మాత్రమే"],
    ["kn", 200250, "ಎರಡು ಲಕ್ಷದ ಇನ್ನೂರ ಐವತ್ತು ರೂಪಾಯಿಗಳು ಮಾತ್ರ"],
    ["ml", 123456789.05, "പന്ത്രണ്ട് കോടി മുപ്പത്തി നാല് ലക്ഷത്തി അമ്പത്തി ആറായിരത്തി എഴുനൂറ്റി എൺപത്തി ഒൻപത് രൂപ അഞ്ച് പൈസ മാത്രം"],
    ["fr", 80200021.01, "quatre-vingts millions deux cent mille vingt et une roupies et un paisa"],
    ["ar", 571837.84, "خمسمائة وواحد وسبعون ألفاً وثمانمائة وسبع وثلاثون روبية وأربع وثمانون بيسة فقط لا غير"],
    ["ar", 200002, "مائتا ألف واثنتان روبية فقط لا غير"],
  ];
  for (const [language, amount, words] of cases)
    expect(sayAmount({ amount, currency: "INR" }, languages[`./languages/${language}.ts`]!)).toBe(words);
  // Other currencies start with their code, and their fraction stays in digits: .06 becomes
  // 06/100.
  expect(sayAmount({ amount: 102345.06, currency: "USD" }, languages["./languages/fr.ts"]!)).toBe(
    "USD cent deux mille trois cent quarante-cinq et 06/100",
  );
  // Dinars have three decimals, so the 567 is set over 1000.
  expect(sayAmount({ amount: 1234.567, currency: "KWD" }, languages["./languages/fr.ts"]!)).toBe(
    "KWD mille deux cent trente-quatre et 567/1000",
  );
  await vi.waitFor(() => expect(inWords(inr(500000))).toBe("पाँच लाख रुपये मात्र"));
});
