/*
 * Sample charts for the gallery, grouped by component, each under a title that says what it
 * demonstrates. The samples are plain elements with fixed figures, so they need no request. Both
 * samples of `Bars` share one list of series, whose keys must match those in `figures`.
 */
import type { Exhibits } from "../gallery/exhibits";
import { Bars } from "./bars";
import { Donut } from "./donut";
import { Sunburst } from "./sunburst";

const rupees = (amount: number) => ({ amount, currency: "INR" });
/**
 * The sample with several currencies takes only the first of these, as its bars have no figure for
 * `left`.
 */
const series = [
  { key: "used", label: "Used" },
  { key: "left", label: "Left" },
];

/**
 * `satisfies` checks the samples against `Exhibits` but keeps their own, more exact type.
 */
export default {
  Donut: {
    "Amounts in their parts": (
      <Donut
        label="Assets"
        parts={[
          { name: "Savings", value: rupees(42000) },
          { name: "Deposits", value: rupees(150000) },
        ]}
      />
    ),
  },
  Bars: {
    "Shares of a whole": (
      <Bars
        shares
        label="Credit lines"
        series={series}
        bars={[
          { name: "Loans", figures: { used: { value: rupees(300000) }, left: { value: rupees(700000) } } },
          { name: "Guarantees", figures: { used: { value: rupees(90000) }, left: { value: rupees(10000) } } },
        ]}
      />
    ),
    "In several currencies": (
      <Bars
        label="By currency"
        series={series.slice(0, 1)}
        bars={[
          { name: "INR", figures: { used: { value: rupees(500000) } } },
          { name: "USD", figures: { used: { value: { amount: 3000, currency: "USD" }, length: 250000 } } },
        ]}
      />
    ),
  },
  Sunburst: {
    "Parts and their parts": (
      <Sunburst
        whole={{
          name: "All",
          value: rupees(100000),
          share: 1,
          colour: "var(--mantine-color-brand-6)",
          parts: [
            { name: "Large", value: rupees(75000), share: 0.75, colour: "var(--mantine-color-brand-3)" },
            { name: "Small", value: rupees(25000), share: 0.25, colour: "var(--mantine-color-yellow-5)" },
          ],
        }}
      />
    ),
  },
} satisfies Exhibits;
