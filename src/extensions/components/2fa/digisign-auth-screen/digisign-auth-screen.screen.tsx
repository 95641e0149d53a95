/*
 * Shows a form without fields: `typed` is empty because submitting signs the request instead of
 * sending something the user enters.
 */
import { ChallengeForm } from "@/framework/elements/2fa/challenge-form";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { digisignAuthScreen } from "./view-model";

export default screen(digisignAuthScreen, (vm) => (
  <ChallengeForm authentication={vm.authentication} heading={nls.header} typed={{}} onSubmit={vm.digiSignRecords} submit={nls.submit} />
));
