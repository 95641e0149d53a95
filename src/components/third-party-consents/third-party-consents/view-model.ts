/*
 * Loads the consents together with the user's accounts, keeps an editable copy of them, and passes
 * one edited consent on to the review. The loaded reading stays untouched as the basis for
 * comparison, while the form changes the copy.
 */
import { compareStructural, observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format, joinTexts } from "@/base-models/formatters";
import { askUser } from "@/base-models/questions";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Consent } from "@/records/consents";
import { type AccountOptions, fetchAccountOptions, fetchConsents, updateConsent } from "./model";
import { nls } from "./texts";

export const thirdPartyConsents = ({ dashboard }: ComponentParams) =>
  viewModel({
    consents: reading(async (): Promise<[Consent[], AccountOptions[]]> => {
      const [consents, kinds] = await Promise.all([fetchConsents(), fetchAccountOptions()]);
      // Collects the account IDs from the options of every kind, to test the consents' accounts
      // against.
      const own = new Set(kinds.flatMap(({ options }) => options.map(({ value }) => value)));
      // The bank refuses accounts that no longer belong to the user, even if their consent is revoked.
      return [consents.map((consent) => ({ ...consent, accounts: consent.accounts.filter((id) => own.has(id)) })), kinds];
    }),
    /** The consent for each application, as edited. Changes are kept while another application is shown. */
    entered: [] as Consent[],
    consent: null as Consent | null,

    async opened() {
      if (this.consent) return; // back from the review
      await this.consents.readValue();
      // The clone keeps edits out of the loaded data. Without a loaded value the list is empty and
      // no consent is selected.
      this.entered = observable(structuredClone(this.consents.value?.[0] ?? []));
      this.consent = this.entered[0] ?? null;
    },
    choose(id: string) {
      this.consent = this.entered.find(({ accessPointId }) => accessPointId === id)!;
    },
    async review() {
      const [consents, accounts] = this.consents.value!;
      // The copy has the same order as the loaded list, so the same index gives the state before
      // editing. The current consent is left out because it is the one being sent.
      const others = this.entered.filter((one, at) => one !== this.consent && !compareStructural(one, consents[at]));
      const question = format(nls.messages.othersLost, { applications: joinTexts(others.map(({ description }) => description)) });
      if (others.length && !(await askUser(nls.labels.headerName, question))) return;
      // A plain copy, detached from the form's observable record.
      const consent = toJS(this.consent!);
      const before = consents.find(({ accessPointId }) => accessPointId === consent.accessPointId)!;
      return dashboard.loadComponent("review-third-party-consents", {
        data: { consent, before, accounts },
        send: () => updateConsent(consent),
      });
    },
  });
