import { arabic } from "../data/arabic";

/** Members of answers that hold words of the bank. In others stand codes, or what customers have entered. */
const spoken = new Set(
  `detail name description transactionDescription facilityTypeDescription lineDescription productDescription collateralTypeDescription
  instructionDescription brandDescription productName limitName limitDescription relationship subject messageBody bannerBody alertMessage question heading
  custSupportComment failureReason note information remarks requestName action productGroupName categoryName subcategoryName categoryType
  fundCategoryDesc subCategoryDesc chqStatus orderType recommendCode billPeriod taxStatus label holdDesc error
  productType purposeType applicantRole policyName totalFeeType vehicleSubTypeDescription
  scripType accountStatus accountDescription marketDescription statusDescription direction`.split(/\s+/),
);

const place = /\{\d+\}/;

/** Sentences with values in them. */
const patterns = Object.entries(arabic)
  .filter(([english]) => place.test(english))
  .map(([english, said]) => {
    const parts = english.split(place).map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, "\\$&"));
    return { pattern: new RegExp(`^${parts.join("(.+)")}$`), said };
  });

function translated(text: string): string {
  if (Object.hasOwn(arabic, text)) return arabic[text]!;
  for (const { pattern, said } of patterns) {
    const values = pattern.exec(text);
    // Names and amounts keep their own direction.
    if (values) return said.replace(/\{(\d+)\}/g, (_, at) => `\u2068${translated(values[at]!)}\u2069`);
  }
  // A request for several things at once is called by the names of all.
  const names = text.split(", ");
  return names.every((name) => Object.hasOwn(arabic, name)) ? names.map((name) => arabic[name]).join("، ") : text;
}

const translatedJson = (text: string): string =>
  JSON.stringify(
    JSON.parse(text, (key, value) => {
      if (typeof value !== "string") return value;
      if (key === "responseText") return translatedJson(value); // a part of a batch
      return spoken.has(key) ? translated(value) : (arabic[`${key}: ${value}`] ?? value);
    }),
  );

/** Says in the reader's language what the bank has words for. */
export async function inLanguage(locale: string | undefined, answer: Response): Promise<Response> {
  if (!locale?.startsWith("ar") || !answer.headers.get("Content-Type")?.startsWith("application/json")) return answer;
  return new Response(translatedJson(await answer.text()), { status: answer.status, headers: answer.headers });
}
