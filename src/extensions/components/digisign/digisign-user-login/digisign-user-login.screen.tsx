import { nls } from "@/extensions/resources/nls/digisign-user-login";
import { nls as certificate } from "@/extensions/resources/nls/digital-signature-enroll";
import { FormPage } from "@/framework/elements/api/form-page";
import { Loaded } from "@/framework/elements/api/loaded";
import { Rows } from "@/framework/elements/api/rows";
import { fromAddress, screen } from "@/framework/screen";
import { digisignUserLogin } from "./view-model";

const opened = screen(digisignUserLogin, (vm, dashboard) => (
  <Loaded reading={vm.user}>
    {({ userName }) => (
      <FormPage submit={nls.digisign.okay} onSubmit={() => vm.signIn(userName)} onCancel={() => dashboard.switchModule("login")}>
        <p>{nls.note1}</p>
        <Rows rows={[{ label: certificate.userId, value: userName }]} />
      </FormPage>
    )}
  </Loaded>
));

export default fromAddress({ sessionId: /[\w-]+/ }, opened);
