import { toJS } from "mobx";
import { Component } from "@/framework/component";
import { flow } from "@/framework/elements/api/forms/flow";
import type { Nominee } from "@/records/nominees";
import type { Identifier } from "@/records/values";
import { nls } from "../add-edit-nominee.texts";
import { confirmAddNominee, confirmEditNominee, type EditAnswer, fetchNomineeCodes, readNominee } from "../model";
import { type NomineeCodes, newNominee, nomineeRows } from "../nominee";
import { toNominees } from "../to-nominees";

export interface NomineeChoice {
  /** The account that is to be inherited. */
  selectedAccountId?: Identifier;
  selectedAccountType?: string;
  selectedAccountModule?: string;
  /** The list that the way began with. */
  landingComponent?: string;
}

interface Params extends NomineeChoice {
  /** There is a nominee already, who is being changed. */
  iseditable?: boolean;
  nomineeDTO?: { data: Nominee };
}

interface Reviewed {
  nominee: Nominee;
  iseditable: boolean;
  codes: NomineeCodes;
  landingComponent?: string;
}

const kindOf = ({ iseditable }: { iseditable?: boolean }) => (iseditable ? "edit" : "add");

/** Names who is to inherit an account, or changes it. */
export default flow({
  heading: (params: Params) => nls.headers[kindOf(params)],
  transactionName: (request: Reviewed) => nls.headers[kindOf(request)],
  banner: (request) => nls.review[kindOf(request)],
  start: ({ selectedAccountId, selectedAccountType, selectedAccountModule, iseditable = false, nomineeDTO, landingComponent }: Params) => ({
    nominee: newNominee(
      nomineeDTO?.data ?? { accountId: selectedAccountId, accountType: selectedAccountType, accountModule: selectedAccountModule },
    ),
    iseditable,
    landingComponent,
  }),
  fields: ({ nominee }) => <Component name="nominee-details" family="nominee" rootModel={nominee} />,
  request: async ({ nominee, iseditable, landingComponent }): Promise<Reviewed> => ({
    nominee: structuredClone(toJS(nominee)),
    iseditable,
    landingComponent,
    codes: await fetchNomineeCodes(),
  }),
  kept: async (request) => {
    const nominee = request as unknown as Nominee; // the bank keeps nothing else
    return { nominee, iseditable: !!nominee.registrationNumber, codes: await fetchNomineeCodes() };
  },
  before: async ({ iseditable, nominee, ...request }) => iseditable && { ...request, nominee: await readNominee(nominee.accountId!.value) },
  rows: ({ nominee, codes }) => nomineeRows(nominee, codes),
  send: ({ nominee, iseditable }): Promise<EditAnswer> => (iseditable ? confirmEditNominee : confirmAddNominee)(nominee),
  confirmation: ({ nominee }, request) => ({
    hostReferenceNumber: nominee?.referenceId,
    successMessage: { AUTO_AUTH: nls.success[kindOf(request)] },
    actions: [toNominees(request.landingComponent)],
  }),
});
