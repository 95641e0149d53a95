/*
 * Changes the language of the messages about one account, through entry, review and confirmation.
 * Choosing an account starts a reading of its current language, and the rest of the form depends
 * on the result. With a language, the customer can pick a different one or have a sample sent;
 * without one, the form says so and hides the submit button. The request holds just the account ID
 * and the new language code, and the same shape serves the review rows and the call that saves it.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { labelsFrom, optionsFrom } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { changeLanguage, fetchLanguage, type LanguageChange, languageOf, sendSample } from "./model";
import { nls } from "./texts";

/** Changes the language of the bank's messages about an account. */
export default flow({
  transactionName: nls.cardHeading,
  banner: nls.reviewMessageParty,
  buttons: { confirm: reviewed.confirm },
  lists: { languages: () => enumeration("smsLanguages", "cz/v1") },
  // The reading sits among the entered values, so the account field can start it for a chosen
  // account and clear it when the choice is removed.
  initialValues: () => ({ account: null as Account | null, language: "", present: reading(fetchLanguage) }),
  record: ({ present }) => present,
  // The account starts as null, so the assertion relies on the account field being required.
  request: ({ account, language }): LanguageChange => ({ accountId: account!.id, language }),
  // Reads the language that is still in force, in the same shape as the request, so the two can be
  // set side by side. A missing language turns from null into undefined.
  before: async ({ accountId }) => ({ accountId, language: (await fetchLanguage(accountId.value)) ?? undefined }),
  // The language is a code such as "ta", and the options from the languages list supply its
  // readable name.
  rows: ({ accountId, language }, { languages }) => [
    { label: nls.selectedAccount, value: accountId },
    { label: nls.selectedLanguage, value: language, options: languages },
  ],
  send: changeLanguage,
  confirmation: { successMessage: { AUTO_AUTH: nls.successMsg, REJECT_BY_HOST: nls.errorMsg } },
  // Yields null until an account is chosen, since the address can't be filled without its ID.
  endpoint: ({ account }) => account && [languageOf, { accountId: account.id.value }],
  // The current language is left out of the choices: if the account has "en", then "en" isn't
  // offered again.
  fields: (entered, _, { languages }) => {
    const { account, present } = entered;
    return (
      <FormSection>
        <AccountInput
          label={nls.account}
          required
          taskCode="GR_N_VSMS"
          {...field(entered, "account", (chosen) => (chosen ? present.read(chosen.id.value) : present.clear()))}
        />
        {account && (
          <Loaded reading={present} needed>
            {(code) => (
              <>
                <ReadOnly label={nls.language} value={code ?? nls.maperror} options={labelsFrom(languages)} />
                {code ? (
                  <>
                    <SelectField
                      label={nls.selectNewLanguage}
                      required
                      options={optionsFrom(languages, (all) => all.filter((language) => language.code !== code))}
                      {...field(entered, "language")}
                    />
                    <CallButton
                      variant="default"
                      onClick={async () => {
                        // Passes just the account ID, so a new language that was picked but not
                        // yet confirmed has no influence. The success message waits for this call
                        // and doesn't appear if it fails.
                        await sendSample(account.id.value);
                        showMessages(null, [nls.sentMsg], "SUCCESS");
                      }}
                    >
                      {nls.sendSMS}
                    </CallButton>
                  </>
                ) : (
                  <HideSubmit />
                )}
              </>
            )}
          </Loaded>
        )}
      </FormSection>
    );
  },
});
