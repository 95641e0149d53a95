import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { Rows } from "@/framework/elements/api/display/rows";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { lockerRequest } from "./view-model";

/** Requests a locker from a branch. A customer can only have one request at a time. Users who may only view see it, but can't change it. */
export default screen(
  lockerRequest,
  (vm, { viewsOnly }) => (
    <>
      {vm.outcome && <OutcomeBanner title={nls.title}>{vm.outcome}</OutcomeBanner>}
      <Loaded reading={vm.request}>
        {(request) =>
          request ? (
            <PageSection heading={vm.outcome ? undefined : nls.allreadyapplied}>
              <Rows
                rows={[
                  { label: nls.requestNumber, value: request.requestID },
                  { label: nls.branchcode, value: request.branchCode },
                  { label: nls.branchname, value: request.branchName },
                  { label: nls.branchemail, value: request.roEmailID },
                  { label: nls.dateofrequest, value: request.dateOfRequest },
                ]}
              />
              {!viewsOnly && (
                <ConfirmAction label={nls.cancelrequest} final question={nls.cancelQuestion} onClick={() => vm.cancel(request)} />
              )}
            </PageSection>
          ) : viewsOnly ? (
            <p role="status">{nls.none}</p>
          ) : (
            <FormPage submit={nls.requestforlocker} onSubmit={vm.submit}>
              <FormSection>
                <SelectField label={nls.state} required {...vm.places.field("state")} />
                <SelectField label={nls.city} required {...vm.places.field("city")} />
                <SelectField label={nls.branchname} required={nls.selectbranch} {...vm.places.field("branchCode")} />
                {vm.branch && <ReadOnly label={nls.branchcode} value={vm.branch.id} />}
                {vm.branch?.branchAddress && (
                  <ReadOnly label={nls.branchaddress} value={addressLines(vm.branch.branchAddress.postalAddress)} />
                )}
              </FormSection>
            </FormPage>
          )
        }
      </Loaded>
    </>
  ),
  { heading: nls.title },
);
