/*
 * Checks how `widgetsOf` turns a bank's layout into the widgets of a page: what it drops, how it
 * reads inputs and widths, and which device size it falls back to. `entry` builds the raw entries,
 * and `widgetNames` passes them on as the layout for large devices. The access settings are shared
 * module state, so they are set again before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { setAuthorised } from "@/framework/component";
import type { DashboardEntry } from "@/records/dashboards";
import { type Widget, widgetsOf } from "./layout";

const entry = (componentName: string, rest: Partial<DashboardEntry> = {}): DashboardEntry => ({
  componentName,
  module: "dashboard",
  data: "{}",
  style: "col-l-6",
  childPanel: [],
  ...rest,
});
/**
 * A panel with children becomes a nested list, while one that has lost them all gives just its own
 * name.
 */
const names = (widgets: Widget[]): unknown[] => widgets.map(({ name, children }) => (children.length ? names(children) : name));
const widgetNames = (entries: DashboardEntry[], roles?: string[], phone = false) =>
  widgetsOf({ layout: { large: entries } }, "large", roles, phone);

beforeEach(() => {
  // The first test switches this off, which would otherwise carry over to the tests after it.
  configuration.componentAccessControlEnabled = true;
  setAuthorised(["quick-links"], []);
});

test("a layout shows only widgets that exist and that the user may see, and keeps a panel that becomes empty", () => {
  const links = entry("quick-links");
  const panel = entry("", { childPanel: [links, entry("link-account")] });
  expect(names(widgetNames([links, entry("link-account"), entry("no-such-widget"), panel]))).toEqual(["quick-links", ["quick-links"]]);
  // The panel stays because its raw entry has a child, although that child is then filtered out.
  expect(widgetNames([entry("", { childPanel: [entry("link-account")] })])).toHaveLength(1);
  configuration.componentAccessControlEnabled = false;
  expect(names(widgetNames([entry("link-account"), entry("no-such-widget")]))).toEqual(["link-account"]);
});

test.each([
  ["{'type': 'loans'}", "loans"],
  [{ type: "loans" }, "loans"],
  ["{'type': ", undefined],
])("a widget gets its inputs from %j", (data, type) => {
  // The width of 6 comes from what follows the first six characters of "col-l-6". Unreadable data
  // costs the widget its inputs, not its place.
  const [widget] = widgetNames([entry("quick-links", { data })]);
  expect(widget).toMatchObject({ family: "widgets/dashboard", twelfths: 6 });
  expect(widget!.params.type).toBe(type);
});

test("a device size without a layout of its own has the default one", () => {
  // An empty list counts as no layout, just like the missing `medium`, so both get the two default
  // entries.
  const layout = { large: [], small: [entry("quick-links")], defaultLayout: [entry("quick-links"), entry("quick-links")] };
  expect((["large", "medium", "small"] as const).map((size) => widgetsOf({ layout }, size, undefined, false).length)).toEqual([2, 2, 1]);
});

test.each([
  [["ALL_TRANSACTIONS"], false, 1],
  [["ALL_TRANSACTIONS"], true, 0],
  [["CORP"], false, 0],
  [[], false, 1], // the bank returns no roles
])("a user with the roles %j (in the phone's app: %s) sees %i lists of approvals at home", (roles, phone, count) => {
  // Without this permission, all the counts would be 0, whatever the roles.
  setAuthorised(["latest-pending-approvals"], null);
  expect(widgetNames([entry("latest-pending-approvals", { module: "corporateDashboard" })], roles, phone)).toHaveLength(count);
});
