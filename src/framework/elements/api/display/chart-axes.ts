const tick = { transform: "translate(10, 0)", fontSize: 12, fill: "currentColor" };

/** A chart's axes begin where the page's lines do: in a page from right to left, on the right. */
export const axesFrom = (width: number | "auto") =>
  document.dir === "rtl"
    ? { xAxisProps: { reversed: true }, yAxisProps: { width, orientation: "right" as const, tick } }
    : { yAxisProps: { width } };
