/*
 * Reads a beneficiary, shows it as rows and deletes it once the user confirms. The same rows serve
 * the page and the confirmation, so the details remain available there after the record is gone.
 * The type is needed just for reading and for its description; the deletion itself takes the id
 * alone.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { forexRows } from "../fields";
import { nls } from "../forex-beneficiaries.texts";
import { deleteBeneficiary, fetchBeneficiary, fetchTypes } from "../model";
import { bankWords, toList } from "../outcome";

async function readRows(type: string, id: string) {
  // Both reads start together to save time. A failed fetchBeneficiary rejects the whole, whereas
  // an empty list of types merely makes forexRows show the code.
  const [record, types] = await Promise.all([fetchBeneficiary(type, id), unlessLate(fetchTypes, [])]);
  return forexRows(record, types.find(({ code }) => code === type)?.description);
}

/** Shows all details of a beneficiary before it is deleted. */
export default screen(
  ({ params: { type, id } }: ComponentParams<{ type: string; id: string }>) => ({ id, rows: reading(() => readRows(type, id)) }),
  ({ id, rows }) => (
    <Loaded reading={rows}>
      {(known) => (
        <RecordPage
          rows={known}
          actions={[
            {
              label: nls.confirm,
              transactionName: nls.labels.deleteBeneficiary,
              outcomeHeading: nls.headingDelete,
              messages: bankWords(nls.messages.deleted),
              confirmation: { confirmScreenDetails: known },
              followUps: [toList],
              onClick: () => deleteBeneficiary(id),
            },
          ]}
        />
      )}
    </Loaded>
  ),
  { heading: nls.headingDelete, reads: "rows" },
);
