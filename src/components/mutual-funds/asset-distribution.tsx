import { Text } from "@mantine/core";
import { bidi } from "@/base-models/formatters";
import { Donut } from "@/framework/elements/api/display/donut";
import type { InvestmentSummary } from "@/records/mutual-funds";
import { nls as table } from "@/resources/nls/table";
import { nls } from "./investment-details.texts";

/** Returns the shares for the chart. If a category has subcategories, they replace it. */
export const slicesOf = (categories: InvestmentSummary["schemeCategories"] = []): { name: string; value: number }[] =>
  categories.flatMap(({ fundCategoryDesc, percentAllocation, subCategories }) =>
    subCategories
      ? subCategories.map((kind) => ({ name: kind.subCategoryDesc, value: kind.percentAllocation }))
      : [{ name: fundCategoryDesc, value: percentAllocation }],
  );

/** How investments are distributed over the kinds of funds, in percent. */
export const AssetDistribution = ({ schemeCategories }: Pick<InvestmentSummary, "schemeCategories">) => {
  const parts = slicesOf(schemeCategories);
  if (!parts.length) return <Text c="dimmed">{table.empty}</Text>;
  return <Donut label={bidi`${nls.assetDistribution.header} (%)`} parts={parts} shares />;
};
