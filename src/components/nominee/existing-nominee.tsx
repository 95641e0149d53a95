/*
 * Shows a dialog with nominees that can be replicated, and passes the chosen one to its caller. It
 * doesn't load or copy anything itself: the caller owns the reading, starts it and closes the
 * dialog. The account type and number of a row can come from several places in the record.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table } from "@/framework/elements/api/display/table";
import { extendedField } from "@/records/deposits";
import type { ListedNominee } from "@/records/nominees";
import { nls } from "./add-edit-nominee.texts";

const texts = nls.nominationType;
const entity = "com.welk.pern.cz.bnk.domain.party.entity.nominee.Nominee";
const types: Record<string, string> = nls.accountTypeDescription;

/**
 * The module comes first because it is more specific: module `RD` with type `TRD` gives "Recurring
 * Deposit", not "Term Deposit". `||` also passes over an empty module, which `??` would keep.
 */
const typeOf = (nominee: ListedNominee) =>
  types[nominee.accountModule || nominee.accountType || extendedField(nominee, `${entity}.accounttype`) || ""];
/**
 * This also serves as the filter of the table, so a nominee without an account number isn't
 * offered.
 */
const numberOf = (nominee: ListedNominee) => extendedField(nominee, `${entity}.accountid`) ?? nominee.accountId?.displayValue;

interface Props {
  nominees: Reading<readonly ListedNominee[]>;
  onChoose: (nominee: ListedNominee) => void;
  onClose: () => void;
}

/** Lets the customer choose one of the nominees of their other accounts. */
export const ExistingNominee = observer(({ nominees, onChoose, onClose }: Props) => (
  <Modal title={texts.select} size="xl" onClose={onClose}>
    <Loaded reading={nominees}>
      {(list) => (
        <Table
          label={texts.select}
          rows={list.filter(numberOf)}
          columns={[
            { key: "name", label: texts.columns.name },
            { key: "type", label: texts.columns.type, value: typeOf },
            { key: "partyName", label: texts.columns.holder },
            { key: "number", label: texts.columns.number, value: numberOf },
          ]}
          empty={texts.none}
          onOpen={onChoose}
        />
      )}
    </Loaded>
  </Modal>
));
