/*
 * Takes a nominee from entry through review to the bank, for both a first nominee and a change to
 * one. The parameters decide which of the two it is, and that choice sets the wording, whether
 * stored details are read, and which request is sent. The form edits one nominee record, of which
 * the request is a detached copy.
 */
import { toJS } from "mobx";
import type { Identifier } from "@/base-models/values";
import { Component } from "@/framework/component";
import { type ChangeKind, flow } from "@/framework/elements/api/forms/flow";
import { fetchNomineeCodes, type Nominee } from "@/records/nominees";
import { nls } from "../add-edit-nominee.texts";
import { confirmAddNominee, confirmEditNominee, type EditAnswer, readNominee } from "../model";
import { newNominee, nomineeRows } from "../nominee";
import { listWith, toNominees } from "../to-nominees";

export interface NomineeChoice {
  /** The account that the nominee will inherit. */
  selectedAccountId?: Identifier;
  selectedAccountType?: string;
  selectedAccountModule?: string;
}

interface Params extends NomineeChoice {
  /** True if there already is a nominee, whose details are changed. */
  iseditable?: boolean;
  nomineeDTO?: { data: Nominee };
}

/**
 * The heading is made from the screen's parameters, while the other texts get `isNew` from the
 * flow; hence two functions with the same answers.
 */
const kindOf = ({ iseditable }: { iseditable?: boolean }) => (iseditable ? "edit" : "add");
const kind = ({ isNew }: ChangeKind) => (isNew ? "add" : "edit");

/** Adds or changes the nominee of an account: the person who will inherit it. */
export default flow({
  heading: (params: Params) => nls.headers[kindOf(params)],
  transactionName: (_: Nominee, known) => nls.headers[kind(known)],
  banner: (_, known) => nls.review[kind(known)],
  read({ iseditable, nomineeDTO }: Params) {
    const { accountId } = nomineeDTO?.data ?? {};
    // Details are read again only for a change with a known account. Otherwise the result is falsy
    // and there is nothing to fetch.
    return iseditable && accountId && (async () => ({ nomineeDTO: { data: await readNominee(accountId.value) } }));
  },
  initialValues: ({ selectedAccountId, selectedAccountType, selectedAccountModule = "", iseditable = false, nomineeDTO }: Params) => ({
    nominee: newNominee(
      nomineeDTO?.data ?? { accountId: selectedAccountId, accountType: selectedAccountType, accountModule: selectedAccountModule },
    ),
    iseditable,
  }),
  allowsMissing: true,
  fields: ({ nominee }) => <Component name="nominee-details" family="nominee" rootModel={nominee} />,
  // `toJS` takes off the observable wrapping, and the clone keeps later edits in the form from
  // reaching the request.
  request: ({ nominee }): Nominee => structuredClone(toJS(nominee)),
  isNew: ({ iseditable }) => !iseditable,
  reviewData: async () => ({ codes: await fetchNomineeCodes() }),
  // A new nominee has no earlier version to compare with, so this gives `false` and sends no
  // request.
  before: ({ accountId }, _, isNew) => !isNew && readNominee((accountId as Identifier).value),
  rows: (nominee, { codes }) => nomineeRows(nominee, codes),
  send: (nominee, { isNew }): Promise<EditAnswer> => (isNew ? confirmAddNominee : confirmEditNominee)(nominee),
  confirmation: ({ nominee }, sent, known) => ({
    hostReferenceNumber: nominee?.referenceId,
    successMessage: { AUTO_AUTH: nls.success[kind(known)] },
    actions: [toNominees(listWith(sent.accountType, sent.accountModule))],
  }),
});
