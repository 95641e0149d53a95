import { Progress, Tooltip } from "@mantine/core";
import { rateText } from "@/base-models/formatters";
import { chartColour } from "@/framework/elements/api/display/chart-colours";
import type { RiskCategory } from "@/records/mutual-funds";
import styles from "./allocation-bar.module.css";

interface Props {
  label: string;
  allocations: RiskCategory["riskProfileAllocations"];
  /** The kinds of funds in a chart next to the bar, which uses the same colours for them. */
  beside?: readonly string[];
}

/** The recommended allocation of an investor's money, as a bar with a legend. */
export const AllocationBar = ({ label, allocations, beside = [] }: Props) => {
  const kinds = [...new Set([...beside, ...allocations.map(({ subCategory }) => subCategory)])];
  const colourOf = (kind: string) => chartColour(kinds.indexOf(kind));
  return (
    <div>
      <Progress.Root size="xl" aria-hidden>
        {allocations.map(({ subCategory, allocationPercentage }) => (
          <Tooltip key={subCategory} label={`${subCategory}-${rateText(allocationPercentage)}`}>
            <Progress.Section value={allocationPercentage} color={colourOf(subCategory)} withAria={false} />
          </Tooltip>
        ))}
      </Progress.Root>
      <ul className={styles.legend} aria-label={label}>
        {allocations.map(({ subCategory, allocationPercentage }) => (
          <li key={subCategory}>
            <svg aria-hidden="true" viewBox="0 0 2 2" fill={colourOf(subCategory)}>
              <circle cx={1} cy={1} r={1} />
            </svg>
            {subCategory} {rateText(allocationPercentage)}
          </li>
        ))}
      </ul>
    </div>
  );
};
