import { device } from "@/base-models/device";
import { isAuthorised } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { findComponent, type Registration } from "@/framework/registry";
import type { OpenArgs, ScreenName } from "@/framework/screen";

/** Elements and widgets are parts of a page, and a review follows on its form. */
const comesAlong = ({ name, element, family }: Registration) => element || family.startsWith("widgets/") || name.startsWith("review-");

const sendsFiles = new Set(["file-upload", "imps-bulk-upload"]);

/** Files of payments come from a desk: no phone shows a way to send them. */
export const fitsDevice = (name: string): boolean => !device.small || !sendsFiles.has(name);

/** Whether a way to a screen is shown to the user: the layer in force has that, and the bank offers it. */
export function canOpen(name: string, family?: string): boolean {
  const component = findComponent(name, family);
  return !!component && fitsDevice(name) && (comesAlong(component) || isAuthorised(name) || isAuthorised(component.folder));
}

/** What a card or a link does that leads to a screen. Where that isn't offered there is nothing to press: `onClick={toScreen(dashboard, "loan-details", { id })}`. */
export const toScreen = <Name extends ScreenName>(
  dashboard: DashboardContext,
  name: Name,
  ...given: OpenArgs<Name>
): (() => void) | undefined => (canOpen(name) ? () => void dashboard.loadComponent(name, ...given) : undefined);
