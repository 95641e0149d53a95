import { Text } from "@mantine/core";
import { type ReactNode, useLayoutEffect, useRef, useState } from "react";

interface Props {
  chosen: string | undefined;
  /** The field, which has one line for it. */
  children: ReactNode;
}

/** Says below a field what was chosen in it, where that is longer than its line. Screen readers have it from the field. */
export function WholeChoice({ chosen, children }: Props) {
  const frame = useRef<HTMLDivElement>(null);
  const [isCut, setCut] = useState(false);
  // With each showing: the field has its text later than its value.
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
