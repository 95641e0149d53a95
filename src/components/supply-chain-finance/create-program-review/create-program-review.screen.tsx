/*
 * Shows a program for a last look and, on confirmation, creates or updates it. One reading gathers
 * the program types, the counterparties and, for an existing program, its earlier state. Old and
 * new state then pass through the same `rowsOf` and `Linked`, so that they can be compared.
 * Whether `keyId` is set decides the whole course: the titles, the comparison and the call that is
 * sent.
 */
import { Avatar } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { Compared } from "@/framework/elements/api/display/compared";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Counterparty, SupplyProgram, SupplyProgramType } from "@/records/supply-chain";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { counterpartyAddress } from "../counterparties";
import { overview } from "../follow-ups";
import { createProgram, fetchAllCounterparties, fetchProgramTypes, updateProgram } from "../model";
import { monogram } from "../program-management-global/link-field";
import { ProgramDocuments } from "../program-management-global/parameter-fields";
import { fetchOwnProgram } from "../program-management-global/program";
import { nls } from "./texts";

/**
 * Runs once for the new state and, for a change, once more for the earlier one, so the order of
 * the rows must not depend on the program. The type is kept as a product code, which the options
 * translate into its description. A missing flag is turned into false and reads the same as one
 * that is off.
 */
const rowsOf = (program: SupplyProgram, types: readonly SupplyProgramType[]): SectionedRows => [
  { heading: nls.programDetails },
  {
    label: nls.type,
    value: program.productCode,
    options: types.map(({ productCode, productDescription }) => ({ value: productCode, label: productDescription })),
  },
  { label: nls.programName, value: program.programName, main: true },
  { label: nls.programCode, value: program.programCode },
  { label: nls.validityFrom, value: program.effectiveFrom },
  { label: nls.validityTo, value: program.expiresOn },
  { label: nls.autoAccept, value: yesOrNo(!!program.autoAcceptanceApplicable) },
  { label: nls.autoAcceptDays, value: program.autoAcceptanceDays },
  { label: nls.autoFinance, value: yesOrNo(!!program.autoFinanceApplicable) },
];

/**
 * Both versions get the same list of parties, as a program stores only the ids of those it links.
 * Without linked parties the table has no rows, and without documents their section is left out.
 * The `!!` matters there: React would print the 0 of an empty list's length.
 */
const Linked = ({ program, parties }: { program: SupplyProgram; parties: readonly Counterparty[] }) => (
  <>
    <PageSection heading={nls.linkCounterParties}>
      <Table
        label={nls.counterParties}
        rows={(program.ScfTmProgramSpokeMasterDTO ?? []).map(({ spokeId }) => {
          // A linked id that isn't among the loaded parties still gets a row, with its id, no name
          // and an empty address.
          const party = parties.find(({ nonCustomerId }) => nonCustomerId === spokeId);
          return { id: spokeId, name: party?.name, address: counterpartyAddress(party?.ScfTmNcAddressMasterDTO?.[0]) };
        })}
        columns={[
          {
            key: "name",
            label: nls.counterPartyName,
            before: ({ name }) => <Avatar aria-hidden>{monogram(name ?? "")}</Avatar>,
          },
          { key: "id", label: nls.id },
          { key: "address", label: nls.address },
        ]}
      />
    </PageSection>
    {!!program.links?.length && <ProgramDocuments links={program.links} />}
  </>
);

/** Review of a new or changed program, for its maker and its approver. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: SupplyProgram; mode?: "approval" } & ConflictCheck>) => ({
    data,
    known: reading(async () => {
      // Neither call needs the other's result, so they run together; if one fails, the whole
      // reading fails. `A` asks for the parties to which the user's company is the anchor.
      const [types, parties] = await Promise.all([fetchProgramTypes(), fetchAllCounterparties("A")]);
      // Has to wait for the types, which `fetchOwnProgram` takes as an argument. A new program has
      // no `keyId` and thus nothing to compare with, so `before` stays undefined.
      const before = data.keyId ? await unlessFailed(() => fetchOwnProgram(data, types)) : undefined;
      return { types, parties, before };
    }),
  }),
  ({ data, known }) => (
    <Loaded reading={known}>
      {({ types, parties, before }) => (
        <Review
          transactionName={data.keyId ? nls.editHeader : nls.createHeader}
          banner={data.keyId ? nls.editBanner : nls.createBanner}
          rows={rowsOf(data, types)}
          before={before && rowsOf(before, types)}
          submit={reviewed.confirm}
          onConfirm={() => (data.keyId ? updateProgram(data.keyId, data) : createProgram(data))}
          messages={initiated(nls.confirmation.success)}
          confirmation={{
            confirmScreenDetails: [
              { label: nls.confirmation.programName, value: data.programName },
              { label: nls.confirmation.programId, value: data.programCode },
            ],
            actions: [
              {
                label: nls.confirmation.viewProgram,
                // The search screen needs the role that belongs to the program's type. It is
                // looked up by product code and is undefined if no type matches.
                onClick: ({ dashboard }) =>
                  dashboard.loadComponent("view-program-search", {
                    role: types.find(({ productCode }) => productCode === data.productCode)?.anchorRole,
                  }),
              },
              overview(nls.confirmation.overview),
            ],
          }}
        >
          <Compared before={before && <Linked program={before} parties={parties} />}>
            <Linked program={data} parties={parties} />
          </Compared>
        </Review>
      )}
    </Loaded>
  ),
  { reads: "known" },
);
