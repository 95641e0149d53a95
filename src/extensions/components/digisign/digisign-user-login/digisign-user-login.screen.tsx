/*
 * Greets a user who arrives with a session id, shows the user name found for it and passes both on
 * to the login module. Cancelling goes to the login module without storing them.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { fromAddress, screen } from "@/framework/screen";
import { nls as certificate } from "../digital-signature-enroll.texts";
import { nls } from "./texts";
import { digisignUserLogin } from "./view-model";

/**
 * The form is rendered once the user name is loaded, so signIn gets the name that is displayed.
 */
const opened = screen(
  digisignUserLogin,
  (vm, dashboard) => (
    <Loaded reading={vm.user}>
      {({ userName }) => (
        <FormPage
          sendsNothing
          submit={nls.digisign.okay}
          onSubmit={() => vm.signIn(userName)}
          onCancel={() => dashboard.switchModule("login")}
        >
          <p>{nls.note1}</p>
          <Rows rows={[{ label: certificate.userId, value: userName }]} />
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: nls.digisign.cardHeading, reads: "user" },
);

export default fromAddress({ sessionId: /[\w-]+/ }, opened);
