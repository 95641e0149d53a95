/*
 * Loads the customer's current limit package, the packages on offer and the next one, if any, and
 * passes a change or a deletion on to its own review. Nothing is sent to the bank from here except
 * requests to read. Both buttons go through ifReached first, which opens the review or shows a
 * message instead. The select field's rule gives a message for packages that are available only at
 * the branch.
 */
import { Button } from "@mantine/core";
import { withLimits } from "@/base-models/bank-limits";
import { readThen } from "@/base-models/calls/read-then";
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
import { fetchCustomerLimit, mostOnline, offerText } from "../customer-limit";
import { nls } from "../customer-limit.texts";

const texts = nls.customerLimitLocale;

/**
 * The contacts are asked for when either button is pressed, not along with the limit, so the form
 * itself can be shown without them.
 */
const customerLevelLimit = ({ dashboard }: ComponentParams) => {
  /**
   * Continues only if the customer has a phone number, as the bank reports changes by phone. If the numbers can't be read, it continues
   * too.
   */
  const ifReached = (goOn: () => unknown) =>
    readThen(
      () => unlessFailed(fetchOwnContacts),
      (contacts) => (!contacts || contacts.mobile || contacts.phone ? goOn() : showMessages(null, [texts.message])),
    );
  return viewModel({
    limit: reading(fetchCustomerLimit),
    packageId: "",
    // Passes whole offers on, so that the review can show them without another call. The sum for
    // the note goes along as text, as the review doesn't get the list: with online packages of 200
    // and 500 and one of 900 that is only at the branch, it is the text for 500.
    change() {
      const { current, packages = [] } = this.limit.value!;
      // Must be found, as the field is required and its options come from these same packages. The
      // current package isn't among the options, so chosen is always another one.
      const chosen = packages.find(({ id }) => id === this.packageId)!;
      return ifReached(() => dashboard.loadComponent("review-verify-customerlimit", { current, chosen, most: mostOnline(packages) }));
    },
    // Concerns the customer's earlier choice, so whatever is selected in the field plays no part.
    remove() {
      const { current, packages = [], next } = this.limit.value!;
      // Can be undefined: without a next package, the id that is looked for is undefined, which
      // matches no package. The review then has no value for that row.
      const asked = packages.find(({ id }) => id === next?.packageId);
      return ifReached(() => dashboard.loadComponent("review-verify-deletecustomerlimit", { current, asked }));
    },
  });
};

/** Shows the customer's limit package, and lets them request another one or delete their own choice. */
export default screen(
  customerLevelLimit,
  (vm) => (
    <Loaded reading={vm.limit}>
      {({ current, packages, isOwnChoice, next }) => (
        <FormPage
          sendsNothing
          submit={texts.changeLimitBtn}
          onSubmit={vm.change}
          more={
            isOwnChoice && (
              <Button variant="default" size="md" onClick={vm.remove}>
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
              rule={(id) => packages?.some((one) => one.id === id && one.onlyAtBranch) && withLimits(texts.atBranch, mostOnline(packages))}
              {...field(vm, "packageId")}
            />
          </FormSection>
          <p style={{ whiteSpace: "pre-line" }}>{withLimits(texts.footerMsgCustomer, mostOnline(packages))}</p>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: texts.cardHeading, reads: "limit" },
);
