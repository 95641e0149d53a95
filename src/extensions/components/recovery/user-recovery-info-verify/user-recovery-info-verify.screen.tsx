/*
 * Lets customers check their details before the code is requested, then lists their user IDs in
 * the order received. `vm.usernames` decides which is shown: it is null until `verify` has its
 * answer. The mobile number is rewritten for display, with a leading 00 dropped and a plus sign
 * added, so both 919800000412 and 00919800000412 appear as +919800000412. The request still uses
 * the number as it was passed in.
 */
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "../forgot-user.texts";
import { userRecoveryInfoVerify } from "./view-model";

const { details, header, messages } = nls;

/** Shows customers their user IDs, after they have entered the code from their phone. */
export default screen(
  userRecoveryInfoVerify,
  (vm, dashboard) =>
    vm.usernames ? (
      <ReadyToLogin title={header.success} login={messages.clickHere}>
        {messages.usernameEmail}
        <br />
        {details.retrievedUserName}
        {vm.usernames.map((username) => (
          <strong key={username}>
            <br />
            {username}
          </strong>
        ))}
      </ReadyToLogin>
    ) : (
      <FormPage onSubmit={vm.verify} onCancel={toLogin} onBack={dashboard.hideDetails}>
        <Rows
          rows={[
            { label: details.customerIdverify, value: vm.transferData.partyId },
            { label: details.mobileNumberverify, value: `+${vm.transferData.mobileNumber.replace(/^00/, "")}` },
          ]}
        />
        <p>{messages.confirmmobilenumber}</p>
      </FormPage>
    ),
  { heading: header.forgotUserNameVerify },
);
