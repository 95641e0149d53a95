/*
 * Offers a link that opens a dialog with the company's export letters of credit, and passes the
 * number of the chosen one to the caller. The letters are requested once for the dialog with fixed
 * criteria, and the search box then works on the rows that were found.
 */
import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { type LetterCriteria, type ListedLetter, searchLetters } from "@/records/letters-of-credit";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls } from "../initiate-collection.texts";

const { labels } = common;

/** Searches the company's export letters of credit, for users who don't know the number. */
export function LetterLookUp({ onChoose }: { onChoose: (lcNumber: string) => void }) {
  // `Letters` is only mounted while this is true. The request thus starts when the dialog opens,
  // not with the form, and opening it again starts afresh.
  const [open, setOpen] = useState(false);
  return (
    <div>
      <Anchor component="button" type="button" onClick={() => setOpen(true)}>
        {labels.lcLookup}
      </Anchor>
      {open && (
        <Modal title={labels.lcLookupHeader} size="lg" onClose={() => setOpen(false)}>
          <Letters
            onChoose={(lcNumber) => {
              onChoose(lcNumber);
              setOpen(false);
            }}
          />
        </Modal>
      )}
    </div>
  );
}

/**
 * Blank apart from `expiryStatus`, which leaves out letters that have expired.
 */
const everything: LetterCriteria = {
  lcNumber: "",
  applicantName: "",
  beneName: "",
  lcStatus: "",
  drawingStatus: "",
  expiryStatus: "notexpired",
  fromAmount: null,
  toAmount: null,
};

const Letters = observer(({ onChoose }: { onChoose: (lcNumber: string) => void }) => {
  // Asks for "Export" only, which matches the check of a typed number: `checkLetter` refuses an
  // import.
  const found = useReading(() => searchLetters("Export", everything));
  return (
    <SearchBox rows={found} searchFields={["id", "applicantName"]} searchBy={nls.labels.lcNumber}>
      {(letters) => (
        <Table<ListedLetter>
          label={labels.lcLookupHeader}
          rows={letters}
          empty={errors.messages.noRecordFound}
          columns={[
            { label: nls.labels.lcNumber, key: "id" },
            { label: details.labels.applicantName, key: "applicantName" },
            { label: details.labels.lcAmount, key: "amount" },
          ]}
          onOpen={({ id }) => onChoose(id)}
        />
      )}
    </SearchBox>
  );
});
