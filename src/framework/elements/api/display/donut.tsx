import { Tooltip } from "@mantine/core";
import type { ReactNode } from "react";
import { withLabel } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { chartColour } from "./chart-colours";
import styles from "./donut.module.css";
import { FormattedValue, valueAsText } from "./value";

export interface DonutPart {
  name: string;
  value: Amount | number;
  /** A colour with a meaning, such as green for success. By default, the chart's colours are used. */
  colour?: string;
}

interface Props {
  /** The name of the whole. */
  label: string;
  /** Amounts or counts, none of them below zero. */
  parts: readonly DonutPart[];
  /** Parts below zero. They count towards the total, but the ring can't show them. */
  besides?: readonly DonutPart[];
  /** True if the parts are percentages. Their total is always 100, so it isn't shown. */
  shares?: boolean;
  /** True if parts may be missing. The total is unknown then. */
  partial?: boolean;
  /** True if the total stands inside the ring. */
  centred?: boolean;
}

const partColour = ({ colour }: DonutPart, at: number) => colour ?? chartColour(at);
const figureOf = ({ value }: DonutPart) => (typeof value === "number" ? value : value.amount);
/** An unknown amount takes no room in the ring. */
const drawn = (part: DonutPart) => figureOf(part) || 0;

const currencyOf = ({ value }: DonutPart) => (typeof value === "number" ? "" : value.currency);
const isIn = (currency: string) => (part: DonutPart) => currencyOf(part) === currency;

/** Shows the parts of a whole, as a ring and as a list. If there are amounts in several currencies, each currency has its own ring. */
export const Donut = ({ parts, besides = [], ...props }: Props) => (
  <div className={styles.rings}>
    {[...new Set([...parts, ...besides].map(currencyOf))].map((currency) => (
      <Ring key={currency} {...props} parts={parts.filter(isIn(currency))} besides={besides.filter(isIn(currency))} />
    ))}
  </div>
);

/** Shown if there is nothing to divide: a ring of equal parts around a text. */
export const EmptyDonut = ({ children }: { children: ReactNode }) => (
  <div className={styles.nothing}>
    <svg aria-hidden="true" viewBox="0 0 40 40" className={styles.ring}>
      {Array.from({ length: 5 }, (_, at) => (
        <circle
          key={chartColour(at)}
          cx={20}
          cy={20}
          r={17.5}
          pathLength={5}
          stroke={chartColour(at)}
          strokeDasharray="1 5"
          strokeDashoffset={-at}
        />
      ))}
    </svg>
    <strong>{children}</strong>
  </div>
);

function Ring({ label, parts, besides = [], shares, partial, centred }: Props) {
  const [first] = [...parts, ...besides];
  const together = (some: readonly DonutPart[], of = drawn) => sumOf(some.map(of), first ? currencyOf(first) : "");
  const total = partial ? Number.NaN : together([...parts, ...besides], figureOf);
  const around = together(parts);
  const whole = (
    <p className={styles.total}>
      {label}
      {!shares && <FormattedValue value={typeof first?.value === "object" ? { ...first.value, amount: total } : total} />}
    </p>
  );
  const ring = !!parts.length && (
    <svg aria-hidden="true" viewBox="0 0 40 40" className={styles.ring}>
      {parts.map((part, at) => (
        <Tooltip.Floating key={part.name} label={withLabel(part.name, valueAsText(part.value))}>
          <circle
            cx={20}
            cy={20}
            r={17.5}
            pathLength={around}
            stroke={partColour(part, at)}
            strokeDasharray={drawn(part) < around ? `${drawn(part)} ${around}` : undefined}
            strokeDashoffset={-together(parts.slice(0, at))}
          />
        </Tooltip.Floating>
      ))}
    </svg>
  );
  return (
    <div className={styles.donut}>
      {centred ? (
        <div className={styles.centred}>
          {ring}
          {whole}
        </div>
      ) : (
        ring
      )}
      <div>
        {!centred && whole}
        <ul className={styles.parts}>
          {parts.map((part, at) => (
            <li key={part.name}>
              <svg aria-hidden="true" viewBox="0 0 2 2" fill={partColour(part, at)}>
                <circle cx={1} cy={1} r={1} />
              </svg>
              {part.name}
              <FormattedValue value={part.value} decimals={shares ? 2 : undefined} />
            </li>
          ))}
        </ul>
      </div>
    </div>
  );
}
