import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchOwnContacts } from "@/records/parties";
import { fetchCustomerLimit, type LimitOffer, offerText } from "../customer-limit";
import { nls } from "../customer-limit.texts";

const texts = nls.customerLimitLocale;

const customerLevelLimit = ({ dashboard }: ComponentParams) => {
  /** The bank tells a change by phone. */
  const maySend = async () => {
    const contacts = await unlessFailed(fetchOwnContacts);
    if (!contacts || contacts.mobile || contacts.phone) return true;
    showMessages(null, [texts.message]);
    return false;
  };
  return viewModel({
    limit: reading(fetchCustomerLimit),
    packageId: "",
    async change() {
      const chosen = (this.limit.value!.packages ?? []).find(({ id }) => id === this.packageId)!;
      if (await maySend()) return dashboard.loadComponent("review-verify-customerlimit", { current: this.limit.value!.current, chosen });
    },
    async remove(current?: LimitOffer) {
      if (await maySend()) return dashboard.loadComponent("review-verify-deletecustomerlimit", { current });
    },
  });
};

/** A customer asks for another limit package than the bank has given him. */
export default screen(
  customerLevelLimit,
  (vm) => (
    <Loaded reading={vm.limit}>
      {({ current, packages, isOwnChoice, next }) => (
        <FormPage
          submit={texts.changeLimitBtn}
          onSubmit={vm.change}
          more={
            isOwnChoice && (
              <Button variant="default" size="md" onClick={() => vm.remove(current)}>
                {texts.deleteBtn}
              </Button>
            )
          }
        >
          <PageSection heading={texts.currentLimit}>
            <Rows
              rows={[
                { label: texts.currentLimit, value: current && offerText(current) },
                { label: texts.currentLimitDelete, value: (packages ?? []).filter(({ id }) => id === next?.packageId).map(offerText) },
                { label: texts.from, value: next?.effectiveDate },
              ]}
            />
          </PageSection>
          <FormSection heading={texts.changeAssignedLimit}>
            <SelectField
              label={nls.common.currentLimitHolder}
              required
              options={(packages ?? [])
                .filter(({ id }) => id !== current?.id)
                .map((offer) => ({ value: offer.id, label: offerText(offer) }))}
              rule={(id) => packages?.some((one) => one.id === id && one.onlyAtBranch) && texts.atBranch}
              {...field(vm, "packageId")}
            />
          </FormSection>
          <p style={{ whiteSpace: "pre-line" }}>{texts.footerMsgCustomer}</p>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: texts.cardHeading, reads: "limit" },
);
