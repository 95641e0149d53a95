import type { RiskCategory } from "@/records/mutual-funds";
import { nls } from "./investment-details.texts";
import styles from "./risk-gauge.module.css";

/** Returns the categories from the lowest to the highest risk, each with its upper end on a scale from 0 to 100. */
export const riskScale = (categories: readonly RiskCategory[]): { name: string; threshold: number }[] =>
  categories
    .toSorted((one, other) => one.priority - other.priority)
    .map(({ riskProfileCategory }, at, { length }) => ({ name: riskProfileCategory, threshold: ((at + 1) * 100) / length }));

/** The higher the risk, the darker the shade. */
const shades = ["1", "3", "5", "7", "9"];
const colourAt = (at: number) => `var(--mantine-color-brand-${shades[at] ?? "9"})`;

/** The position of an investor's risk profile among all profiles. */
export function RiskGauge({ categories, profile }: { categories: readonly RiskCategory[]; profile?: string }) {
  const scale = riskScale(categories);
  const at = scale.findIndex(({ name }) => name === profile);
  const value = scale[at]?.threshold ?? 0;
  const arc = "M 5 45 A 40 40 0 0 1 85 45";
  return (
    <div className={styles.gauge}>
      <svg viewBox="0 0 90 50" aria-hidden="true">
        <path d={arc} className={styles.track} />
        {value > 0 && <path d={arc} pathLength={100} strokeDasharray={`${value} 100`} stroke={colourAt(at)} />}
      </svg>
      <p>
        {nls.riskProfile.profileLabel} <strong>{profile}</strong>
      </p>
      <ul>
        {scale.slice(0, shades.length).map(({ name }, place) => (
          <li key={name}>
            <svg aria-hidden="true" viewBox="0 0 2 2" fill={colourAt(place)}>
              <rect width={2} height={2} />
            </svg>
            {name}
          </li>
        ))}
      </ul>
    </div>
  );
}
