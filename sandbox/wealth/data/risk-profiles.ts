export interface RiskCategory {
  riskProfileCategory: string;
  priority: number;
  riskProfileAllocations: { subCategory: string; allocationPercentage: number }[];
}

const category = (priority: number, riskProfileCategory: string, shares: Record<string, number>): RiskCategory => ({
  riskProfileCategory,
  priority,
  riskProfileAllocations: Object.entries(shares).map(([subCategory, allocationPercentage]) => ({ subCategory, allocationPercentage })),
});

/** What an investor of each kind is advised to hold. The bank answers them in no order. */
export const riskCategories: RiskCategory[] = [
  category(3, "Balanced", { Liquid: 10, "Corporate Bond": 40, "Large Cap": 35, "Mid Cap": 15 }),
  category(1, "Cautious", { Liquid: 60, "Corporate Bond": 40 }),
  category(5, "Aggressive", { "Large Cap": 40, "Mid Cap": 35, "Global Equity": 25 }),
  category(2, "Conservative", { Liquid: 30, "Corporate Bond": 50, "Large Cap": 20 }),
  category(4, "Growth", { "Corporate Bond": 20, "Large Cap": 50, "Mid Cap": 30 }),
];
