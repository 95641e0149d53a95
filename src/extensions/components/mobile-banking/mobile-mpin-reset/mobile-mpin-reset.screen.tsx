/*
 * Lets a customer who is registered for mobile banking set a new MPIN. The registration decides
 * the first step: without one, the page offers a link to register, otherwise a button that opens
 * the form. The form takes the MPIN twice and hands it to `vm.update`. The customer's details stay
 * visible in all three cases.
 */
import { Button } from "@mantine/core";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { ToRegistration } from "../mobile-banking-registration/to-registration";
import { nls as service } from "../mobilebankingregistration.texts";
import { nls } from "./texts";
import { mobileMpinReset } from "./view-model";

const { disclaimer } = nls;
const { messages } = nls.changeMpin;
/**
 * Both fields share these settings, so the two entries have the same length and are both hidden.
 */
const boxes = { length: 4, secret: true, incomplete: messages.patternMisMatch };

export default screen(
  mobileMpinReset,
  (vm) => (
    <Loaded reading={vm.registration}>
      {({ customerId, mobileNumber, status }) => {
        // A blocked registration counts as registered too, so its customer can also reach the
        // form.
        const isRegistered = status !== "NOT_REGISTERED";
        // Built once and reused in each of the branches below. The number is left out for
        // customers who aren't registered.
        const details = (
          <PageSection>
            <Rows
              rows={[
                { label: nls.customerId, value: customerId },
                isRegistered && { label: nls.regNumber, value: mobileNumber },
                { label: nls.Status, value: service.states[status] },
              ]}
            />
          </PageSection>
        );
        if (!isRegistered)
          return (
            <>
              {details}
              <ToRegistration />
            </>
          );
        // The form stays closed until the button sets `initiated`, so nobody is asked for an MPIN
        // just by opening the page.
        if (!vm.initiated)
          return (
            <>
              {details}
              <Button size="md" mt="lg" onClick={vm.initiate}>
                {nls.resetmpin}
              </Button>
            </>
          );
        // The second field compares its entry with the current `vm.mpin`: after "2580", the entry
        // "2581" gives the mismatch message and "2580" passes. An empty second field gets its own
        // message through `required`. The tracker is shared with the view model, which lets the
        // button for clearing reset the fields from outside the form.
        return (
          <FormPage
            submit={nls.submit}
            tracker={vm.fields}
            onSubmit={vm.update}
            more={
              <Button variant="default" size="md" onClick={() => vm.fields.clear()}>
                {nls.clear}
              </Button>
            }
          >
            {details}
            <FormSection>
              <CodeField label={nls.entermpin} {...boxes} help={messages.enterHint} autoFocus {...field(vm, "mpin")} />
              <CodeField
                label={nls.confirmmpin}
                {...boxes}
                required={messages.enterMisMatch}
                rule={(code) => code !== vm.mpin && messages.mpinMisMatch}
                {...field(vm, "again")}
              />
            </FormSection>
            <PageSection heading={disclaimer.head}>
              <ul>
                <li>{disclaimer.value}</li>
                <li>{disclaimer.mandate}</li>
                <li>{disclaimer.version}</li>
              </ul>
            </PageSection>
          </FormPage>
        );
      }}
    </Loaded>
  ),
  { heading: nls.tranName, reads: "registration" },
);
