/*
 * Reads a program together with its status from the program list, then shows its terms, a chart of
 * outstanding shares and a table of amounts by party and currency. The chart and the table start
 * from the same pairing of parties with invoices, but the chart adds up local equivalents while
 * the table keeps each currency apart. The ticked parties are shared state between the checkboxes
 * and the chart, and don't affect the table. The merged status also decides whether the program
 * can be edited.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { localCurrency } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { canOpen, toScreen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ListedSpoke, ListedSupplyProgram, SupplyRole } from "@/records/supply-chain";
import { toldStatus } from "@/resources/nls/told-statuses";
import { fetchProgram, oneProgram, searchPrograms } from "../model";
import { openInLocal, openOf } from "../open-amounts";
import { PartyHeader } from "../party-header";
import { programRows as listedOf, roleText } from "../view-program-search/programs";
import { nls as search } from "../view-program-search/texts";
import { nls } from "./texts";

/**
 * The code and the role go into both requests and into the links that leave the screen, so that
 * the invoice list and the search open in the same role.
 */
interface Params {
  programCode: string;
  selectedRole: SupplyRole;
  /** The status in the list from which the program was opened. */
  programStatus: string;
}

/** Returns the party on the other side: the anchor if the user's company is a counterparty, or else the counterparty. */
const otherOf = ({ viewer, anchorId, anchorName }: ListedSupplyProgram, { spokeId, spokeName }: ListedSpoke) =>
  viewer ? { partyId: anchorId!, name: anchorName ?? anchorId! } : { partyId: spokeId!, name: spokeName ?? spokeId! };

/**
 * Pairs each linked party with its invoices. A missing list of spokes or of invoices becomes an
 * empty array, so callers needn't check for either. With anchor "A1" and spoke "S7", a viewer gets
 * "A1" as the party and anyone else gets "S7".
 */
const partiesIn = (program: ListedSupplyProgram) =>
  (program.ScfTmProgramSpokeMasterDTO ?? []).map((spoke) => ({ ...otherOf(program, spoke), invoices: spoke.invoiceList ?? [] }));

/** Returns one row for each currency in which a party has invoices. A party without invoices has one row, too. */
const rowsOf = (program: ListedSupplyProgram) =>
  partiesIn(program).flatMap(({ invoices, ...party }) => {
    // Currencies whose invoices are all settled are included with a zero amount, so this is empty
    // just when the party has no invoices. For example, 100 EUR outstanding and a settled USD
    // invoice give two rows: 100 EUR with count 1, and 0 USD with count 0.
    const open = openOf(invoices);
    return (open.length ? open : [{ amount: { amount: 0, currency: localCurrency() }, count: 0 }]).map((one) => ({ ...party, ...one }));
  });

/**
 * Draws the outstanding share of each party. Amounts in different currencies can't be compared as
 * slices, so the local equivalents are used. Without parties nothing is rendered, and with a
 * single one the checkboxes are left out, as there is nothing to choose. It has to be an observer
 * to redraw when `shown.parties` changes.
 */
const Shares = observer(({ program, shown }: { program: ListedSupplyProgram; shown: { parties: string[] } }) => {
  const parties = partiesIn(program);
  // No tick means no filter: with parties A, B and C, an empty selection draws all three, and
  // ["B"] draws B alone.
  const drawn = parties.filter(({ partyId }) => !shown.parties.length || shown.parties.includes(partyId));
  return (
    parties.length > 0 && (
      <PageSection heading={nls.graph} caption={nls.localCurrency}>
        {parties.length > 1 && (
          <CheckboxGroup
            label={nls.selectCounterparty}
            options={parties.map(({ partyId, name }) => ({ value: partyId, label: name }))}
            {...field(shown, "parties")}
          />
        )}
        <Donut
          label={nls.outstanding}
          parts={drawn.map(({ name, invoices }) => ({ name, value: { amount: openInLocal(invoices), currency: localCurrency() } }))}
        />
      </PageSection>
    )
  );
});

/** Reads a program. Its status comes from the list of programs, as only that shows whether the bank still has to authorise a change. */
async function readProgram({ programCode, selectedRole, programStatus }: Params): Promise<ListedSupplyProgram> {
  const criteria = { programCode, programName: "", programType: "", spokeId: "" };
  // Both requests run at the same time. If the program can't be read, the whole reading fails. The
  // search is optional: when it fails, the empty default takes over and the status comes from one
  // of the fallbacks below.
  const [program, entries = []] = await Promise.all([
    fetchProgram(programCode, selectedRole),
    unlessFailed(() => searchPrograms(criteria, selectedRole)),
  ]);
  // Compares the full code, so another program among the search results can't lend its status.
  // Undefined if the program isn't listed.
  const listed = listedOf(entries).find((one) => one.programCode === programCode);
  // The status is taken from the list, then from the screen that led here, then from the program
  // itself. `||` rather than `??` lets an empty status fall through as well. The spread comes
  // first, or else the program's own status would overwrite the merged one. `programStatusCode`
  // stays as it was read, and editing checks both.
  return { ...program, programStatus: listed?.programStatus || programStatus || program.programStatus };
}

/**
 * The selection is kept outside the reading, so reading the program again doesn't reset it. It's
 * an observable object of its own because the checkboxes write to its `parties` property through
 * `field`.
 */
const programDetails = ({ params }: ComponentParams<Params>) =>
  viewModel({
    params,
    program: reading(() => readProgram(params)),
    shown: observable({ parties: [] as string[] }),
  });

/** Shows a program in one of the company's roles, with the outstanding amounts of each party. */
export default screen(
  programDetails,
  ({ program: read, params: { programCode, selectedRole: role }, shown }, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      {read.value && <PendingApproval endpoint={[oneProgram, read.value]} />}
      <Loaded reading={read}>
        {(program) => (
          <RecordPage
            rows={[
              { label: nls.programName, value: program.programName },
              { label: nls.programCode, value: program.programCode },
              { label: nls.programType, value: program.productDescription },
              { label: nls.anchor, value: program.anchorName ?? program.anchorId },
              { label: nls.userRole, value: roleText(program.relation, program.role) },
              { label: nls.status, value: toldStatus(program.programStatus) },
              { label: nls.validFrom, value: program.effectiveFrom },
              { label: nls.validTo, value: program.expiresOn },
              { label: nls.autoAccept, value: yesOrNo(!!program.autoAcceptanceApplicable) },
              { label: nls.autoAcceptDays, value: program.autoAcceptanceDays },
              { label: nls.autoFinance, value: yesOrNo(!!program.autoFinanceApplicable) },
              { heading: nls.finance },
              { label: nls.minFinance, value: program.minFinancePercentage },
              { label: nls.maxFinance, value: program.maxFinancePercentage },
              { label: nls.minTenor, value: program.minTenorAllowed },
              { label: nls.maxTenor, value: program.maxTenorAllowed },
              { label: nls.recourse, value: yesOrNo(!!program.withRecourse) },
            ]}
            onEdit={
              !program.viewer &&
              canOpen("program-management-global") &&
              program.programStatusCode === "ACTIVE" &&
              program.programStatus !== search.modified
                ? () => dashboard.loadComponent("program-management-global", { program })
                : undefined
            }
            cancels
            onBack={() => dashboard.loadComponent("view-program-search", { role })}
          >
            <Shares program={program} shown={shown} />
            <PageSection heading={nls.counterparties}>
              <Table
                label={nls.counterparties}
                rows={rowsOf(program)}
                columns={[
                  { key: "name", label: nls.counterparty },
                  { key: "partyId", label: nls.id },
                  { key: "count", label: nls.invoices },
                  { key: "amount", label: nls.value },
                ]}
                actions={({ partyId, amount }) => [
                  {
                    label: nls.viewInvoices,
                    onClick: toScreen(dashboard, "view-invoice", {
                      programCode,
                      currency: amount.currency,
                      showOutstanding: true,
                      spokeId: partyId,
                      role,
                    }),
                  },
                  { label: nls.viewParty, onClick: toScreen(dashboard, "view-associated-party-details", { partyId }) },
                ]}
              />
            </PageSection>
          </RecordPage>
        )}
      </Loaded>
    </>
  ),
  { heading: nls.componentHeader, reads: "program" },
);
