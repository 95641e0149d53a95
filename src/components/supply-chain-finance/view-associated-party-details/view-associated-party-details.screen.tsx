/*
 * Shows one counterparty: its master data on top, and below it the programs shared with the
 * company for one role at a time. The party and the programs are two separate readings, so the
 * details can appear while the programs are still on their way. Switching the role only picks the
 * other of two lists already in memory. From a program's row the user goes on to its invoices or
 * its details, with the role taken from that row.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { toScreen } from "@/framework/elements/api/links/offered";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Counterparty, SupplyProgramGroup, SupplyRole } from "@/records/supply-chain";
import { toldStatus } from "@/resources/nls/told-statuses";
import { counterpartyAddress } from "../counterparties";
import { fetchCategories, fetchCounterparty } from "../model";
import { nls as onboarding } from "../onboard-counter-party-form/texts";
import { fetchProgramGroups } from "../overview";
import { PartyHeader } from "../party-header";
import { TopPrograms } from "../top-programs";
import { roleText } from "../view-program-search/programs";
import { nls } from "./texts";

/** Returns the party's role in a program, which is the opposite of the company's own. */
const theirRole = ({ relation, role }: SupplyProgramGroup) => roleText(relation === "A" ? "C" : "A", role === "B" ? "S" : "B");

/**
 * Needs both parts for the formatted number. With code "91" and number "5551234" both go into the
 * text; without a code the bare "5551234" is shown, and without a number the text for missing
 * values, even if there is a code.
 */
const numberOf = ({ isdCode: code, mobileNumber: number }: Counterparty) =>
  code && number ? format(nls.mobileNumber, { code, number }) : number || nls.missing;

/**
 * Holds the two readings and the user's choice of role. The choice starts as null, which means
 * "not chosen yet" and lets the role getter decide from the programs.
 */
const partyDetails = ({ params: { partyId } }: ComponentParams<{ partyId: string }>) =>
  viewModel({
    partyId,
    chosen: null as SupplyRole | null,
    party: reading(async () => {
      // Both calls run side by side, so the wait is that of the slower one and not the sum. The
      // categories serve as options for showing the party's category.
      const [party, categories] = await Promise.all([fetchCounterparty(partyId), unlessLate(fetchCategories)]);
      return { party, categories };
    }),
    /**
     * The programs with the party, with the company as supplier and as buyer. Both are read together, so that switching needs no request.
     */
    groups: reading(async () => {
      // The keys are the roles themselves, so the screen can pick a list with the role as index.
      // If either call fails, the whole reading fails, and neither list is shown.
      const [S, B] = await Promise.all([fetchProgramGroups("S", partyId), fetchProgramGroups("B", partyId)]);
      return { S, B };
    }),
    /** The company's role. Until the user chooses one, it's the supplier, unless there are only programs as a buyer. */
    get role(): SupplyRole {
      // Before the programs have arrived both lists count as empty, which makes the role "S".
      const { S = [], B = [] } = this.groups.value ?? {};
      // A choice by the user wins, even if its list is empty. Otherwise, no programs as supplier
      // and two as buyer give "B", while one and two give "S", as do none at all. The radio field
      // writes to chosen but shows this value, so an option is marked before the user has touched
      // it.
      return this.chosen ?? (B.length && !S.length ? "B" : "S");
    },
  });

/** Shows a party, with the outstanding amounts between it and the company. */
export default screen(
  partyDetails,
  (vm, dashboard) => (
    <>
      <PartyHeader text={nls.ownPartyId} />
      <Loaded reading={vm.party}>
        {({ party, categories }) => {
          // Only the first address is shown. Without any, address is undefined, and the optional
          // chaining below lets the city, country and PIN fall back to the text for missing
          // values.
          const [address] = party.ScfTmNcAddressMasterDTO ?? [];
          // Tests with || and not ??, so that an empty string from the bank is also shown as
          // missing.
          const orMissing = (value: string | null | undefined) => value || nls.missing;
          return (
            <RecordPage
              rows={[
                { label: nls.onboardedOn, value: party.onboardedOn },
                { label: nls.status, value: party.status && toldStatus(party.status) },
                { heading: nls.counterpartyDetails },
                { label: nls.partyId, value: party.nonCustomerId },
                { label: nls.partyName, value: party.name },
                { label: nls.shortName, value: orMissing(party.shortName) },
                { label: nls.registrationNumber, value: orMissing(party.registrationNumber) },
                { label: nls.pan, value: orMissing(party.taxRefNo2) },
                { label: nls.category, value: orMissing(party.category), options: categories },
                { label: nls.kycStatus, value: orMissing(party.kycStatus && toldStatus(party.kycStatus)) },
                { heading: nls.contactDetails },
                { label: nls.email, value: orMissing(party.email) },
                { label: nls.mobile, value: numberOf(party) },
                { label: nls.address, value: orMissing(counterpartyAddress(address)) },
                { label: onboarding.city, value: orMissing(address?.city) },
                { label: onboarding.country, value: orMissing(address?.country && countryName(address.country)) },
                { label: nls.pin, value: orMissing(address?.pin) },
              ]}
              cancels
            >
              <RadioField label={nls.role} options={optionsOf(nls.roles, ["S", "B"])} {...field(vm, "chosen")} value={vm.role} />
              <Loaded reading={vm.groups}>
                {(groups) =>
                  groups[vm.role].length ? (
                    <>
                      <PageSection heading={nls.topPrograms} caption={nls.localCurrency}>
                        <TopPrograms label={nls.roles[vm.role]} others={nls.others} groups={groups[vm.role]} />
                      </PageSection>
                      <PageSection heading={nls.programs}>
                        <Table
                          label={nls.programs}
                          rows={groups[vm.role]}
                          columns={[
                            {
                              key: "programName",
                              label: nls.programName,
                              // The code accompanies the name, so that programs with the same name
                              // can be told apart.
                              value: ({ programName, programCode }) => [programName, programCode],
                            },
                            { key: "partyRole", label: nls.partyRole, value: theirRole },
                            { key: "outstandingInvoicesNo", label: nls.outstandingCount },
                            { key: "outstandingAmount", label: nls.outstandingValue, amount: "localCurrency" },
                            { key: "programStatus", label: nls.status, value: ({ programStatus }) => toldStatus(programStatus) },
                          ]}
                          actions={({ programCode, programStatus, role }) => [
                            {
                              label: nls.viewInvoices,
                              onClick: toScreen(dashboard, "view-invoice", { programCode, spokeId: vm.partyId, role }),
                            },
                            {
                              label: nls.viewPrograms,
                              onClick: toScreen(dashboard, "program-details-view", { programCode, selectedRole: role, programStatus }),
                            },
                          ]}
                        />
                        <p>
                          <strong>{nls.note}</strong> {nls.noteText}
                        </p>
                      </PageSection>
                    </>
                  ) : (
                    <p role="status">{nls.none[vm.role]}</p>
                  )
                }
              </Loaded>
            </RecordPage>
          );
        }}
      </Loaded>
    </>
  ),
  { heading: nls.header, reads: ["party", "groups"] },
);
