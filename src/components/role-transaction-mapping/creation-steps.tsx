/*
 * Shows how far the creation of a role has come and lets the user return from the second step to
 * the first.
 */
import { useDashboard } from "@/framework/component";
import { Steps } from "@/framework/elements/api/forms/steps";
import { nls } from "./authorization.texts";

const steps = [
  { id: "appRoleCreate", label: nls.common.appRoleCreation },
  { id: "mapTransaction", label: nls.common.mapTransaction },
] as const;

/** The progress through the steps of creating a role. */
export function CreationSteps({ current }: { current: (typeof steps)[number]["id"] }) {
  const dashboard = useDashboard();
  const at = steps.findIndex(({ id }) => id === current);
  // The steps before the current one count as done: for "mapTransaction", at index 1, that is
  // "appRoleCreate", and for "appRoleCreate" it's none.
  const done = steps.slice(0, at).map(({ id }) => id);
  // Hides the current details instead of loading a screen, so the first step comes back with its
  // entries.
  return <Steps steps={steps} current={current} done={done} onChoose={(id) => id !== current && dashboard.hideDetails()} />;
}
