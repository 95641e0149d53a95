/*
 * Draws a two-step wizard in which the company sets the parameters of a program and then selects
 * its counterparties. Once the form has loaded, its value is handed to both steps: `program` is
 * the starting copy, while `entered` holds what the user changes and is what `review` reads on
 * submit. For a program that the bank already stores, a notice of pending approvals and a summary
 * of the stored values come above the wizard. The counterparties load separately, within the
 * second step.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { daysBetween } from "@/base-models/dates";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { screen } from "@/framework/screen";
import type { ListedSupplyProgram } from "@/records/supply-chain";
import { nls as generic } from "@/resources/nls/generic";
import { toldStatus } from "@/resources/nls/told-statuses";
import { oneProgram } from "../model";
import { PartyHeader } from "../party-header";
import { LinkField } from "./link-field";
import { ParameterFields } from "./parameter-fields";
import { goneFrom } from "./program";
import { linking, nls } from "./texts";
import { programManagement } from "./view-model";

/**
 * Both dates must be set, as the assertions silence the compiler but check nothing. The days are
 * computed while the dialog is shown, because its rows are built inside that condition.
 */
const daysOf = ({ effectiveFrom, expiresOn }: ListedSupplyProgram) => daysBetween(effectiveFrom!, expiresOn!);

/** Shows the program that is being edited, as stored at the bank. A dialog lists the terms, which the bank sets. */
const Present = observer(({ program, vm }: { program: ListedSupplyProgram; vm: { showsAttributes: boolean } }) => {
  // Returns a handler instead of setting the flag at once, so that `show(true)` and `show(false)`
  // can be passed to `onClick` and `onClose` without changing state during rendering. The flag
  // belongs to the view model, not to this component.
  const show = (shown: boolean) => () => {
    vm.showsAttributes = shown;
  };
  const { attributes } = nls;
  return (
    <PageSection
      aside={
        <Button variant="subtle" onClick={show(true)}>
          {nls.viewAttributes}
        </Button>
      }
    >
      <Rows
        rows={[
          { label: nls.programType, value: program.productDescription },
          { label: nls.status, value: toldStatus(program.programStatus) },
          { label: nls.programId, value: program.programCode },
          { label: nls.programName, value: program.programName },
        ]}
      />
      {vm.showsAttributes && (
        <Modal title={attributes.title} onClose={show(false)}>
          <Rows
            rows={[
              { label: attributes.minTenor, value: program.minTenorAllowed },
              { label: attributes.minFinance, value: program.minFinancePercentage },
              { label: attributes.maxTenor, value: program.maxTenorAllowed },
              { label: attributes.maxFinance, value: program.maxFinancePercentage },
              { label: attributes.programTenor, value: daysOf(program) },
              { label: attributes.counterparties, value: (program.ScfTmProgramSpokeMasterDTO ?? []).length },
              { label: attributes.recourse, value: yesOrNo(!!program.withRecourse) },
              { label: attributes.graceDays, value: program.graceDays },
            ]}
          />
        </Modal>
      )}
    </PageSection>
  );
});

/** Creates or edits a program of which the company is the anchor, and selects its counterparties. */
export default screen(
  programManagement,
  (vm, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      <Loaded reading={vm.form}>
        {({ entered, program, stored, locked }) => (
          <>
            {stored && <PendingApproval endpoint={[oneProgram, stored]} />}
            {stored && <Present program={stored} vm={vm} />}
            <FormWizard
              progress={vm.progress}
              entered={vm.entered}
              submit={generic.common.submit}
              onSubmit={vm.review}
              onCancel={() => dashboard.switchModule()}
              steps={[
                {
                  id: "parameters",
                  label: nls.programParameters,
                  // `isEdit` follows from the key of the program and not from where the form came
                  // from: a request that was sent back for a program without a key still counts as
                  // a creation.
                  content: () => <ParameterFields entered={entered} program={program} isEdit={vm.isEdit} types={vm.types} />,
                },
                {
                  id: "link",
                  label: nls.linkCounterParties,
                  // `goneFrom` is given the starting program, not the current selection, so a
                  // counterparty that is no longer offered stays in the list after the user has
                  // deselected it. If the program has A and B and the bank offers B and C, then A
                  // is passed as gone next to the offered two. `locked` comes from the stored
                  // program, so a request that was sent back can't lift the lock on a counterparty
                  // with outstanding invoices.
                  content: () => (
                    <FormSection heading={linking.selectCounterparties} help={linking.info}>
                      <Loaded reading={vm.counterparties} needed>
                        {(parties) => (
                          <LinkField parties={parties} gone={goneFrom(program, parties)} locked={locked} {...field(entered, "linked")} />
                        )}
                      </Loaded>
                    </FormSection>
                  ),
                },
              ]}
            />
          </>
        )}
      </Loaded>
    </>
  ),
  { heading: ({ isEdit }) => (isEdit ? nls.editHeader : nls.createHeader), reads: ["types", "counterparties"], readsOnce: "form" },
);
