import { Text } from "@mantine/core";
import { type ReactNode, useLayoutEffect, useRef, useState } from "react";

interface Props {
  chosen: string | undefined;
  /** The field, which can show only one line. */
  children: ReactNode;
}

/** Repeats below a field what was chosen in it, if that is longer than its line. Screen readers read it from the field. */
export function WholeChoice({ chosen, children }: Props) {
  const frame = useRef<HTMLDivElement>(null);
  const [isCut, setCut] = useState(false);
  // Runs after each rendering, as the field gets its text later than its value.
  useLayoutEffect(() => {
    const input = frame.current?.querySelector("input");
    if (!input) return;
    const measure = () => setCut(input.scrollWidth > input.clientWidth);
    measure();
    const resized = new ResizeObserver(measure);
    resized.observe(input);
    return () => resized.disconnect();
  });
  return (
    <div ref={frame}>
      {children}
      {isCut && chosen && (
        <Text size="sm" mt={4} aria-hidden>
          {chosen}
        </Text>
      )}
    </div>
  );
}
