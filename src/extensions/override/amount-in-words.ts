const small =
  "Zero One Two Three Four Five Six Seven Eight Nine Ten Eleven Twelve Thirteen Fourteen Fifteen Sixteen Seventeen Eighteen Nineteen";
const ones = small.split(" ");
const tens = "Twenty Thirty Forty Fifty Sixty Seventy Eighty Ninety".split(" ");

type Scale = [unit: number, name: string][];
const lower: Scale = [
  [1e3, "Thousand"],
  [100, "Hundred"],
];
const indian: Scale = [[1e7, "Crore"], [1e5, "Lakh"], ...lower];
const international: Scale = [[1e12, "Trillion"], [1e9, "Billion"], [1e6, "Million"], ...lower];

function words(number: number, scale: Scale): string {
  const step = scale.find(([unit]) => number >= unit);
  if (step) {
    const [unit, name] = step;
    const rest = number % unit;
    return `${words(Math.floor(number / unit), scale)} ${name}${rest ? ` ${words(rest, scale)}` : ""}`;
  }
  if (number < 20) return ones[number]!;
  const last = number % 10;
  return `${tens[Math.floor(number / 10) - 2]}${last ? `-${ones[last]}` : ""}`;
}

/** An amount as a cheque or receipt states it, in lakhs and crores or, by the format "INTERNATIONAL", in millions and billions. */
export function amountInWords(amount: number, currency: string, currencyFormat = ""): string {
  const scale = currencyFormat === "INTERNATIONAL" ? international : indian;
  const [whole = "", hundredths = ""] = Math.abs(amount).toFixed(2).split(".");
  const [unit, part] = currency === "INR" ? ["Rupees", `Paise ${words(Number(hundredths), scale)}`] : [currency, `${hundredths}/100`];
  const sum = `${unit} ${words(Number(whole), scale)}${Number(hundredths) ? ` and ${part}` : ""} Only`;
  return amount < 0 ? `Minus ${sum}` : sum;
}
