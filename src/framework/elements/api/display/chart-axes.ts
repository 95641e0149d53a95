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

/** A chart's axes begin where the page's lines do: in a page from right to left, on the right. The figures' name has room beside them if their width is "auto". */
export const axesFrom = (width: number | "auto", figures?: string) => {
  const isRight = document.dir === "rtl";
  const label = figures ? nameOf(figures, isRight) : undefined;
  return isRight
    ? { xAxisProps: { reversed: true }, yAxisProps: { width, label, orientation: "right" as const, tick } }
    : { yAxisProps: { width, label } };
};
