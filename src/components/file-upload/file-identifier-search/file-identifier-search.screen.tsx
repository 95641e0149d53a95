/*
 * Lists a party's file identifiers and leads to the page for a single one. A row opens that page
 * with its `fileIdentifier`, so the existing one is read, while the button passes only the
 * `partyId`, which makes it a form for a new one.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../file-identifier.texts";
import { fetchFileIdentifiers } from "../files";

/** Lists the file identifiers of a party. A company's administrator sees those of the own party. */
export default screen(
  ({ params, dashboard }: ComponentParams<{ partyId?: string }>) => {
    // A given party takes precedence. The user's profile is needed, and assumed to exist, only if
    // there is none.
    const partyId = params.partyId ?? dashboard.userData.userProfile!.partyId.value;
    // Read separately from the rows, as it only supplies the labels for the codes of transaction
    // types.
    const types = reading(() => enumeration("transactionTypes"));
    // The numbers follow the order of the bank's answer and start at 1, so the first of three
    // identifiers is 1 and the last is 3.
    return {
      partyId,
      types,
      identifiers: reading(async () => (await fetchFileIdentifiers(partyId)).map((one, at) => ({ ...one, number: at + 1 }))),
    };
  },
  ({ partyId, types, identifiers }, dashboard) => (
    <>
      <p>{nls.description1}</p>
      <Table
        label={nls.fuids}
        rows={identifiers}
        empty={nls.noData}
        columns={[
          { key: "number", label: nls.srno, rowNumber: true },
          { key: "fileIdentifier", label: nls.fileIdentifier },
          { key: "description", label: nls.description },
          { key: "transactionType", label: nls.transactiontype, options: labelsFrom(types) },
          { key: "approvalType", label: nls.approvaltype, value: ({ approvalType }) => nls.approvalLevels[approvalType] },
        ]}
        onOpen={({ fileIdentifier }) => dashboard.loadComponent("file-identifier-create", { fileIdentifier })}
      />
      <ScreenButton to="file-identifier-create" params={{ partyId }}>
        {nls.create}
      </ScreenButton>
    </>
  ),
  { heading: nls.fIMaintenance, reads: ["types", "identifiers"] },
);
