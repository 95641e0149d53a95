/*
 * Lets customers choose the account for which they answer the risk questionnaire. The accounts are
 * read first; if there are none, the invitation to open one replaces the form. Submitting the form
 * calls `ask`, which looks up the chosen account and opens the questionnaire with it. The record
 * of answers is created here and passed along, so it outlives the questionnaire screen.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchInvestmentAccounts, investmentAccountOptions } from "@/records/mutual-funds";
import { nls } from "../risk-profile.texts";
import type { RiskAnswers } from "../risk-profiles";

const riskProfileAccountSelection = ({ dashboard }: ComponentParams) =>
  viewModel({
    accounts: reading(fetchInvestmentAccounts),
    account: "",
    /** The answers to the questionnaire on the next screen. They're kept here for customers who return to check the account. */
    answers: observable<RiskAnswers>({}),
    // Runs when the form is submitted. The accounts are loaded by then, because the form is
    // rendered from them, and the required field ensures that one is chosen. Both non-null
    // assertions rely on this.
    ask() {
      const { accountId, primaryHolderName, holdingPattern } = this.accounts.value!.find(
        ({ accountId }) => accountId.value === this.account,
      )!;
      // Keeps the members of the account's identifier and adds the holder's name and the holding
      // pattern, which makes it a `ProfiledAccount`.
      dashboard.loadComponent("risk-profile-questionnaire", {
        investmentAccount: { ...accountId, name: primaryHolderName, pattern: holdingPattern },
        answers: this.answers,
      });
    },
  });

/** The choice of the account whose risk profile is to be found. Customers without an account are invited to open one. */
export default screen(
  riskProfileAccountSelection,
  (vm) => (
    <Loaded reading={vm.accounts}>
      {(accounts) =>
        accounts.length ? (
          <FormPage losesNothing submit={nls.kyrpButton} onSubmit={vm.ask}>
            <p>{nls.createText}</p>
            <p>{nls.createTextPara2}</p>
            <FormSection help={nls.investAccountLabel1}>
              <SelectField
                label={nls.investAccountLabel2}
                required
                placeholder={nls.selectLabel}
                options={investmentAccountOptions(accounts)}
                {...field(vm, "account")}
              />
            </FormSection>
          </FormPage>
        ) : (
          <Component name="open-investment-account-landing" />
        )
      }
    </Loaded>
  ),
  { heading: nls.riskProfileTitle, reads: "accounts" },
);
