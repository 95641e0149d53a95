import { type PointerEvent, useRef, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/pattern-lock";
import styles from "./pattern-lock.module.css";

interface Props {
  label: string;
  /** The numbers of the joined dots, in their order: "1478". */
  value: string;
  /** Runs when the user has finished a pattern. */
  onDraw: (pattern: string) => void;
  /** Hides what is drawn. */
  hidden?: boolean;
  outcome?: "right" | "wrong";
}

const dots = [..."123456789"];
/** Returns the centre of a dot, in a square with sides of three units. */
const centre = (dot: string) => ({ x: ((Number(dot) - 1) % 3) + 0.5, y: Math.floor((Number(dot) - 1) / 3) + 0.5 });
/** How close to its centre a dot is joined, in these units. */
const reach = 0.35;
/** Minimum number of dots. Fewer are a slip of the finger, not a pattern. */
const fewest = 4;

/** Adds a dot to a pattern, and before it the dot that lies halfway, if there is one. */
export function joined(pattern: string, dot: string): string {
  if (pattern.includes(dot)) return pattern;
  const last = pattern.at(-1);
  const halfway = last && dots.find((other) => isBetween(centre(last), centre(other), centre(dot)));
  return pattern + (halfway && !pattern.includes(halfway) ? halfway : "") + dot;
}

type Point = ReturnType<typeof centre>;
const isBetween = (a: Point, middle: Point, b: Point) => a.x + b.x === 2 * middle.x && a.y + b.y === 2 * middle.y;

/** Nine dots that the user joins with a finger or the mouse. On the keyboard, Space joins a dot, and Enter ends the pattern. */
export function PatternLock({ label, value, onDraw, hidden, outcome }: Props) {
  const drawn = useRef<string | null>(null);
  const [shown, setShown] = useState<string | null>(null);
  const pattern = shown ?? value;

  const join = (dot: string) => {
    drawn.current = joined(drawn.current ?? "", dot);
    setShown(drawn.current);
  };
  const drop = () => {
    drawn.current = null;
    setShown(null);
  };
  const end = () => {
    const pattern = drawn.current ?? "";
    drop();
    if (pattern.length >= fewest) onDraw(pattern);
  };
  const follow = ({ currentTarget, clientX, clientY }: PointerEvent) => {
    const { left, top, width } = currentTarget.getBoundingClientRect();
    const [x, y] = [((clientX - left) / width) * 3, ((clientY - top) / width) * 3];
    const dot = dots.find((each) => Math.hypot(centre(each).x - x, centre(each).y - y) < reach);
    if (dot) join(dot);
  };

  return (
    <fieldset
      className={styles.lock}
      aria-label={label}
      data-outcome={outcome}
      data-hidden={hidden || undefined}
      onPointerDown={(event) => {
        event.currentTarget.setPointerCapture(event.pointerId);
        drawn.current = "";
        follow(event);
      }}
      onPointerMove={(event) => drawn.current !== null && event.buttons > 0 && follow(event)}
      onPointerUp={end}
      onPointerCancel={drop}
    >
      <svg viewBox="0 0 3 3" aria-hidden>
        <polyline points={[...pattern].map((dot) => `${centre(dot).x},${centre(dot).y}`).join(" ")} />
      </svg>
      {dots.map((dot) => (
        <button
          key={dot}
          type="button"
          aria-label={format(nls.dot, { number: dot })}
          aria-pressed={hidden ? undefined : pattern.includes(dot)}
          onKeyDown={(event) => {
            if (event.key !== " " && event.key !== "Enter") return;
            event.preventDefault();
            if (event.key === " ") join(dot);
            else end();
          }}
        />
      ))}
    </fieldset>
  );
}
