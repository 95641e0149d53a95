/*
 * Confirms that the new login method works and leads onwards. Where OK leads depends on the
 * opener: with a loadNextComponent the setup continues, otherwise the user leaves through
 * switchPage.
 */
import { switchPage } from "@/base-models/page";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as methods } from "@/resources/nls/login-options";
import type { LoginMethod, Opener } from "./enrolment";
import { nls } from "./texts";

export default screen(
  ({ params: { method }, rootModel, dashboard }: ComponentParams<{ method: LoginMethod }, Opener>) => ({
    method,
    opened() {
      dashboard.isConfirmScreenVisited = true; // prevents going back to the PIN or pattern
    },
    // The next component has to be loaded before switchModule is called, as that call shows it.
    async goOn() {
      // An opener without loadNextComponent means that the setup wasn't started as part of the
      // first login.
      if (!rootModel.loadNextComponent) return switchPage({}, true);
      await rootModel.loadNextComponent();
      dashboard.switchModule(); // shows the next step
    },
  }),
  (vm) => (
    <>
      <OutcomeBanner title={methods[vm.method]}>{nls.done}</OutcomeBanner>
      <CallButton size="md" onClick={vm.goOn}>
        {generic.common.ok}
      </CallButton>
    </>
  ),
  { heading: ({ method }) => methods[method] },
);
