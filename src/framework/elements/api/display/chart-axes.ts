const tick = { transform: "translate(10, 0)", fontSize: 12, fill: "currentColor" };

const nameOf = (value: string, isRight: boolean) => ({
  value,
  angle: isRight ? 90 : -90,
  position: isRight ? ("insideRight" as const) : ("insideLeft" as const),
  offset: -5,
  style: { textAnchor: "middle" as const },
  fontSize: 12,
  fill: "currentColor",
});

/**
 * Returns the settings of a chart's axes. On a right-to-left page, they start on the right. `figures` is the label of the axis with the
 * figures: there is room for it if `width` is "auto".
 */
export const axesFrom = (width: number | "auto", figures?: string) => {
  const isRight = document.dir === "rtl";
  const label = figures ? nameOf(figures, isRight) : undefined;
  return isRight
    ? { xAxisProps: { reversed: true }, yAxisProps: { width, label, orientation: "right" as const, tick } }
    : { yAxisProps: { width, label } };
};
