/*
 * Lets a customer register for the mobile app. The status is read first and decides whether the
 * start page shows an activation code and offers registration. Once registering succeeds,
 * confirmScreen replaces that page with a confirmation, whose button leads back to the
 * application's start.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { screen, viewModel } from "@/framework/screen";
import { fetchRegStatus, register } from "./model";
import { RegistrationStart } from "./registration-start";
import { nls } from "./texts";

const mobileAppRegistration = () =>
  viewModel({
    status: reading(fetchRegStatus),
    confirmScreen: false,

    // Undefined if the answer has no such member; the page then offers registration, just as it
    // does for a regFlag of N.
    get registration() {
      return this.status.value?.MobileAppRegistrationResponseDTO;
    },
    // The inner call is the imported function, not this method. The flag is set after the await,
    // so a failed call leaves the start page in place.
    async register() {
      await register();
      this.confirmScreen = true;
    },
  });

export default screen(
  mobileAppRegistration,
  (vm, dashboard) =>
    vm.confirmScreen ? (
      <>
        <OutcomeBanner title={nls.confirmation}>{nls.confirmMessage}</OutcomeBanner>
        <Button onClick={() => dashboard.switchModule(dashboard.application)}>{nls.ok}</Button>
      </>
    ) : (
      <RegistrationStart
        activationCode={vm.registration?.regFlag === "N" && vm.registration.activationCode}
        onRegister={(!vm.registration || vm.registration.regFlag === "N") && vm.register}
      />
    ),
  { heading: nls.header, reads: "status" },
);
