/*
 * Starts the registration of a customer who needs a new user ID. When the code is confirmed, the
 * view model either opens the next step or, if the bank's answer named an existing user, sets
 * `isRegistered`; the form then gives way to that username and the login.
 */
import { format } from "@/base-models/formatters";
import { nls } from "@/extensions/resources/nls/registration";
import { nls as user } from "@/extensions/resources/nls/registration-user-create";
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { screen } from "@/framework/screen";
import { AccountHolderForm } from "./account-holder-form";
import { accountHolder } from "./view-model";

const { accountDetails, messages } = nls;
const { logIn } = user;

/**
 * The values are those of `registrationOption` in the view model. The flow below starts with
 * "WCD", so the first option is preselected.
 */
const options = [
  { value: "WCD", label: accountDetails.customerIdOption },
  { value: "CD", label: accountDetails.transactionOption },
];

/** The first step for customers who aren't registered for internet banking yet. */
export default screen(
  accountHolder({ header: nls.headerName, registrationOption: "WCD", last: "user-creation-final", isNew: true }),
  (vm) =>
    vm.isRegistered ? (
      <ReadyToLogin title={nls.registration} login={logIn.login}>
        {format(messages.registered, { username: vm.username })}
      </ReadyToLogin>
    ) : (
      <AccountHolderForm vm={vm} options={options} notes={[messages.mandatory, messages.note]} heading={nls.registration}>
        {messages.facility.replace("*", "")}
      </AccountHolderForm>
    ),
);
