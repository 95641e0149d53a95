const figures = new Intl.NumberFormat("en-IN", { minimumFractionDigits: 2, maximumFractionDigits: 2, signDisplay: "negative" });

/** The bank writes amounts of every currency alike: the sign, a space, lakhs and crores, two decimals. */
export const amountWriter = (sign: string) => (amount: number) => figures.format(amount).replace(/-?/, (minus) => `${minus}${sign} `);
