const colours = ["brand-6", "brand-3", "yellow-5", "blue-5", "grape-4", "violet-8", "gray-5"];

/** The colour of a chart's parts, one after the other. A brand may have colours of its own for them. */
export const chartColour = (at: number): string =>
  `var(--widget-${(at % colours.length) + 1}, var(--mantine-color-${colours[at % colours.length]}))`;
