import { Progress, Tooltip } from "@mantine/core";
import { chartColour } from "@/framework/elements/api/display/chart-colours";
import type { RiskCategory } from "@/records/mutual-funds";
import styles from "./allocation-bar.module.css";

/** What an investor is advised to hold: one bar, and its parts by name. */
export const AllocationBar = ({ label, allocations }: { label: string; allocations: RiskCategory["riskProfileAllocations"] }) => (
  <div>
    <Progress.Root size="xl" aria-hidden>
      {allocations.map(({ subCategory, allocationPercentage }, at) => (
        <Tooltip key={subCategory} label={`${subCategory}-${allocationPercentage}%`}>
          <Progress.Section value={allocationPercentage} color={chartColour(at)} withAria={false} />
        </Tooltip>
      ))}
    </Progress.Root>
    <ul className={styles.legend} aria-label={label}>
      {allocations.map(({ subCategory, allocationPercentage }, at) => (
        <li key={subCategory}>
          <svg aria-hidden="true" viewBox="0 0 2 2" fill={chartColour(at)}>
            <circle cx={1} cy={1} r={1} />
          </svg>
          {subCategory} {allocationPercentage}%
        </li>
      ))}
    </ul>
  </div>
);
