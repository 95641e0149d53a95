/*
 * Shows five radio inputs as stars. The caller holds the value and gets each new choice through
 * `onChange`.
 */
import { IconStar, IconStarFilled } from "@tabler/icons-react";
import { useId } from "react";
import { format } from "@/base-models/formatters";
import styles from "./stars.module.css";
import { nls } from "./texts";

interface Props {
  /** Says what is rated. Only screen readers read it. */
  label: string;
  value: number;
  onChange: (value: number) => void;
}

/** A choice from one star to five. */
export function Stars({ label, value, onChange }: Props) {
  // Radio inputs with the same name exclude each other, so each group needs a name of its own.
  const name = useId();
  return (
    <div role="radiogroup" aria-label={label} className={styles.stars}>
      {[1, 2, 3, 4, 5].map((count) => {
        // With a value of 3, the first three stars are filled, but only the third input is
        // checked.
        const Star = count <= value ? IconStarFilled : IconStar;
        return (
          <label key={count}>
            <input
              type="radio"
              name={name}
              aria-label={format(nls.stars, { count })}
              checked={value === count}
              onChange={() => onChange(count)}
            />
            <Star size={36} aria-hidden />
          </label>
        );
      })}
    </div>
  );
}
