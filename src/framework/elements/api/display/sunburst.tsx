import { Skeleton } from "@mantine/core";
import type { Amount } from "@/base-models/values";
import { lazyComponent } from "@/framework/component";
import styles from "./sunburst.module.css";
import { FormattedValue } from "./value";

/** A part of a whole, with its own parts in the ring around it. */
export interface Ring {
  name: string;
  value: Amount;
  /** Its share of the part that contains it, from 0 to 1. */
  share: number;
  colour: string;
  parts?: readonly Ring[];
}

const Chart = lazyComponent(() => import("./sunburst-chart"), <Skeleton circle h="14rem" w="14rem" />);

const Listed = ({ rings }: { rings: readonly Ring[] }) => (
  <ul>
    {rings.map(({ name, value, colour, parts = [] }) => (
      <li key={name}>
        <span>
          <svg aria-hidden="true" viewBox="0 0 2 2" fill={colour}>
            <circle cx={1} cy={1} r={1} />
          </svg>
          {name}
          <FormattedValue value={value} />
        </span>
        {parts.length > 0 && <Listed rings={parts} />}
      </li>
    ))}
  </ul>
);

/** Shows a whole, its parts and their parts, as rings around each other and as a list. */
export const Sunburst = ({ whole }: { whole: Ring }) => (
  <div className={styles.sunburst}>
    {whole.parts?.some(({ share }) => share > 0) && (
      <div aria-hidden className={styles.rings}>
        <Chart whole={whole} />
      </div>
    )}
    <Listed rings={[whole]} />
  </div>
);
