import { mayOpen } from "@/framework/component";
import { findComponent } from "@/framework/registry";

/** Whether a way to a screen is shown to the user. A name that no component has is its opener's to understand. */
export function isOffered(name: string): boolean {
  const component = findComponent(name);
  return !component || mayOpen(name) || mayOpen(component.folder);
}
