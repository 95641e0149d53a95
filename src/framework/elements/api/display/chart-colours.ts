const colours = ["brand-6", "brand-3", "yellow-5", "blue-5", "grape-4", "violet-8", "gray-5"];

/** Returns the colour for a part of a chart, by its position. A brand can replace these colours. */
export const chartColour = (at: number): string =>
  `var(--widget-${(at % colours.length) + 1}, var(--mantine-color-${colours[at % colours.length]}))`;
