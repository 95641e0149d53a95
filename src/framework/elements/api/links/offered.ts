import { device } from "@/base-models/device";
import { isAuthorised } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { findComponent, type Registration } from "@/framework/registry";
import type { OpenArgs, ScreenName } from "@/framework/screen";

/** True for components that need no right of their own. Elements and widgets are parts of a page, and a review belongs to its form. */
const comesAlong = ({ name, element, family }: Registration) => element || family.startsWith("widgets/") || name.startsWith("review-");

const sendsFiles = new Set(["file-upload", "imps-bulk-upload"]);

/** False on a phone for screens that upload files of payments, as users do that at a desk. */
export const fitsDevice = (name: string): boolean => !device.small || !sendsFiles.has(name);

/** True if links to a screen are shown to the user: the active layer has the screen, it suits the device, and the bank offers it. */
export function canOpen(name: string, family?: string): boolean {
  const component = findComponent(name, family);
  return !!component && fitsDevice(name) && (comesAlong(component) || isAuthorised(name) || isAuthorised(component.folder));
}

/**
 * Returns the `onClick` of a card or link that opens a screen: `onClick={toScreen(dashboard, "loan-details", { id })}`. Undefined if the
 * user can't open the screen, so that there is nothing to press.
 */
export const toScreen = <Name extends ScreenName>(
  dashboard: DashboardContext,
  name: Name,
  ...given: OpenArgs<Name>
): (() => void) | undefined => (canOpen(name) ? () => void dashboard.loadComponent(name, ...given) : undefined);
