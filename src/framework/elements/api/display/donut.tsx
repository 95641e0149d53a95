import styles from "./donut.module.css";
import { type Amount, Shown } from "./value";

export interface DonutPart {
  name: string;
  value: Amount;
}

interface Props {
  /** What the whole is. */
  label: string;
  /** In one currency, and none of them below zero. */
  parts: readonly DonutPart[];
}

const colours = ["brand-6", "brand-3", "yellow-5", "blue-5", "grape-4", "orange-5", "gray-5"];
const colourOf = (at: number) => `var(--mantine-color-${colours[at % colours.length]})`;

/** A whole in its parts, as a ring and as a list of them. */
export function Donut({ label, parts }: Props) {
  const sumOf = (some: readonly DonutPart[]) => some.reduce((sum, { value }) => sum + value.amount, 0);
  const total = sumOf(parts);
  return (
    <div className={styles.donut}>
      <svg aria-hidden="true" viewBox="0 0 40 40" className={styles.ring}>
        {parts.map(({ name, value }, at) => (
          <circle
            key={name}
            cx={20}
            cy={20}
            r={17.5}
            pathLength={total}
            stroke={colourOf(at)}
            strokeDasharray={value.amount < total ? `${value.amount} ${total}` : undefined}
            strokeDashoffset={-sumOf(parts.slice(0, at))}
          />
        ))}
      </svg>
      <div>
        <p className={styles.total}>
          {label}
          <Shown value={{ amount: total, currency: parts[0]?.value.currency ?? "" }} />
        </p>
        <ul className={styles.parts}>
          {parts.map(({ name, value }, at) => (
            <li key={name}>
              <svg aria-hidden="true" viewBox="0 0 2 2" fill={colourOf(at)}>
                <circle cx={1} cy={1} r={1} />
              </svg>
              {name}
              <Shown value={value} />
            </li>
          ))}
        </ul>
      </div>
    </div>
  );
}
