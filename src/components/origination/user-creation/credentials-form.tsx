/*
 * Shows the registration form and, while a code is asked for, the code verification next to it.
 * Submitting first waits for the e-mail address to be confirmed and then calls the owner's
 * onRegister. An applicant who is already a user skips both the login fields and the confirmation,
 * but still gets the banking terms. The entries live in the credentials object passed in, so the
 * form itself keeps no state.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { format } from "@/base-models/formatters";
import { Component } from "@/framework/component";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import type { PasswordOwner } from "@/framework/elements/api/access/own-details";
import { BankingTerms } from "@/framework/elements/api/fields/banking-terms";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as origination } from "@/resources/nls/origination-generic";
import type { Credentials } from "./credentials";
import { nls } from "./texts";

const { messages } = nls;

/**
 * Maps the bundle's texts to the names that BankingTerms expects. They don't depend on the props,
 * so one object serves every render.
 */
const terms = {
  terms: nls.termsAndConditionsText,
  termsAndConditionsPopUp: nls.termsAndConditionsClick,
  agreementCheck: messages.termsAndConditions,
  unread: messages.readTermAndConditions,
};

interface Props {
  /**
   * Holds the entries, the confirmation and the open question for a code; the form reads and
   * writes its fields through it.
   */
  credentials: Credentials;
  /** Details of the applicant that the password can't contain. */
  person?: PasswordOwner;
  heading: string;
  /** Why the applicant should register. */
  help: readonly string[];
  /** True if the user has already been created, and only the rest of the registration is missing. */
  isUser?: boolean;
  /**
   * Runs after a truthy result of confirmEmail, or at once if isUser is set. It is awaited, so the
   * submission lasts until it has finished, and a rejection reaches the form page.
   */
  onRegister: () => unknown;
  /** Further buttons. */
  more?: ReactNode;
  /** Further fields. */
  children?: ReactNode;
}

/** The registration form for an applicant. The e-mail address has to be confirmed with a code first. */
export const CredentialsForm = observer(({ credentials, person, heading, help, isUser, onRegister, more, children }: Props) => {
  // Read during rendering, so the observer can follow changes to `asked`. confirmEmail is called
  // without its object here, so it must not rely on `this`.
  const { entered, asked, confirmEmail } = credentials;
  return (
    <>
      <FormPage
        heading={heading}
        submit={origination.common.register}
        onSubmit={async () => (isUser || (await confirmEmail())) && (await onRegister())}
        onCancel={null}
        more={more}
      >
        {help.map((text) => (
          <p key={text}>{text}</p>
        ))}
        {!isUser && (
          <FormSection heading={nls.defineLoginCredentials}>
            <TextField
              label={nls.username}
              help={nls.emailRequirementText}
              validator="EMAIL"
              required={messages.email}
              {...field(entered, "username")}
            />
            <TextField
              label={nls.confirmEmail}
              required={messages.email}
              rule={(again) => again !== entered.username && messages.confirmEmailMismatch}
              {...field(entered, "again")}
            />
            <NewPassword
              label={nls.password}
              required={messages.blankPassword}
              missing={messages.blankConfirmPassword}
              repeat={messages.confirmpassword}
              mismatch={messages.confirmPasswordMismatch}
              owner={{ ...person, userName: entered.username }}
              {...field(entered, "password")}
            />
          </FormSection>
        )}
        {children}
        <BankingTerms texts={terms} {...field(entered, "agreed")} />
      </FormPage>
      {asked && (
        <Component
          name="otp-verification"
          family="base-components"
          params={{
            baseUrl: asked.baseUrl,
            message: format(messages.otpDevice4, { email: entered.username }),
            // Only hands over the answer. Registering stays with the submit handler, which goes on
            // when confirmEmail gives a truthy result.
            callback: () => asked.answer(true),
            // Cancelling answers too, so that the question doesn't stay open.
            cancelCallback: () => asked.answer(false),
          }}
        />
      )}
    </>
  );
});
