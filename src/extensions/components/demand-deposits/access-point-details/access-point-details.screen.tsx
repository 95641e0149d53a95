/*
 * Shows a switch for each access point and saves them all at once. The switches write straight
 * into the loaded records, which is why `vm.save` gets no form data: it sends those same records.
 * The access point that the customer is logged in by is disabled, so it can't be switched off from
 * within.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { accessPointDetails, nameOf } from "./view-model";

export default screen(
  accessPointDetails,
  (vm) => (
    <Loaded reading={vm.accessPoints}>
      {(accessPoints) => (
        <FormPage submit={nls.proceed} onSubmit={vm.save}>
          {accessPoints.map((accessPoint) => (
            <SwitchField
              key={accessPoint.accessPointId}
              label={nameOf(accessPoint.accessPointId)}
              disabled={accessPoint.currentLoggedIn}
              {...field(accessPoint, "status")}
            />
          ))}
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: ({ transactionName }) => transactionName, reads: "accessPoints" },
);
