/*
 * Checks the conversions between stored layouts and designs in both directions, and the catalogue
 * against the registry of components. The layouts are built by hand, so the expected widths can be
 * worked out from the numbers in each test.
 */
import { expect, test } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { allComponents } from "@/framework/registry";
import type { DashboardEntry } from "@/records/dashboards";
import { offeredTo, widgetLabel } from "./catalogue";
import { type Design, designOf, layoutOf, place } from "./design";

/**
 * The settings are in single quotes on purpose: reading has to accept them, although `layoutOf`
 * writes JSON.
 */
const entry = (componentName: string, twelfths: number, childPanel: DashboardEntry[] = []): DashboardEntry => ({
  componentName,
  module: "loans",
  data: "{'type':'loan_calc'}",
  style: `col-l-${twelfths}`,
  childPanel,
});
const inTwelfths = (list: { componentName: string; twelfths: number }[]) =>
  list.map(({ componentName, twelfths }) => `${componentName} ${twelfths}`);

test("columns in a layout become separate widgets, side by side where possible and without gaps", () => {
  const long = ["c", "d", "e", "f"].map((name) => entry(name, 12));
  const columns = [entry("", 8, [entry("a", 12), entry("b", 6)]), entry("", 4, long), entry("g", 12)];
  const design = designOf({ layout: { defaultLayout: columns } });
  // Within the column of 8, a gets 12 × 8 / 12 = 8 and b gets 6 × 8 / 12 = 4. The first two of
  // each column alternate: a, c, b, d. The rest, e and f with 4 each, would leave a gap of 4, so
  // both become 6.
  expect(inTwelfths(design.large)).toEqual(["a 8", "c 4", "b 4", "d 4", "e 6", "f 6", "g 12"]);
});

test("a screen size without a design of its own has the desktop's widgets, also after the next change", () => {
  const key = { module: "loans", componentName: "loan-closed" };
  const design: Design = { large: [place(key, "large"), place(key, "large"), place(key, "large")], medium: [], small: [] };
  const { large, medium, small } = layoutOf(design);
  // On the medium size, the third widget has no neighbour and grows from 6 to 12.
  expect([large, medium, small].map((list) => list.map(({ style }) => style))).toEqual([
    ["col-l-6", "col-l-6", "col-l-6"],
    ["col-m-6", "col-m-6", "col-m-12"],
    ["col-s-12", "col-s-12", "col-s-12"],
  ]);
  // The stored medium and small lists equal what `takenOver` returns, so they are read as empty
  // again and keep following the desktop.
  expect(designOf({ layout: { large, medium, small } })).toEqual(design);
  // With one widget less, the medium list differs from the desktop's and counts as its own.
  const own = designOf({ layout: { large, medium: medium.slice(1), small } });
  expect([own.medium.length, own.small.length]).toEqual([2, 0]);
});

test("a stored layout is written with exactly the fields of the bank's record, and keeps its widths and settings", () => {
  const [written] = layoutOf(designOf({ layout: { large: [entry("unknown-widget", 5)] } })).large;
  expect(written).toEqual({ componentName: "unknown-widget", module: "loans", data: '{"type":"loan_calc"}', style: "col-l-5" });
});

/** Widgets on pages for visitors, and those that only other widgets open. */
const notOffered = /widgets\/(pre-login|adminlogin|login_bkp)\/|account-aggregator|approved-log|work-box-corporate/;

test("each widget is offered to at least one type of user, with a label", () => {
  configuration.componentAccessControlEnabled = false;
  const offered = (["retailuser", "corporateuser", "administrator"] as const).flatMap(offeredTo);
  const keys = new Set(offered.map(({ module, componentName }) => `widgets/${module}/${componentName}`));
  const all = allComponents().map(({ family, name }) => `${family}/${name}`);
  // Comparing with an empty list makes a failure name the widgets concerned.
  expect(all.filter((key) => key.startsWith("widgets/") && !notOffered.test(key) && !keys.has(key))).toEqual([]);
  // A label that equals the component's name counts as missing.
  expect(offered.filter((widget) => widgetLabel(widget) === widget.componentName)).toEqual([]);
});
