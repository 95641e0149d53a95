import { type ReactNode, useState } from "react";
import type { Answer } from "@/base-models/request";
import { Component } from "@/framework/component";

/** The texts of the window that asks for the code, if they aren't the usual ones. */
export interface CodeWords {
  message: string;
  code: string;
  /** The text before the button that requests another code. */
  missing: string;
  again: string;
  wrong: string;
}

/** The resources that check a verification code. */
export type CodeResource =
  | `me/emailVerification/validateAndResend/${string}`
  | `payments/payeeGroup/${string}/payees/${string}/${string}`
  | `payments/transfers/creditCard/${string}`
  | `registration/${string}`
  | `registration/prospect/varificationCode/validateAndResend/${string}`
  | `submissions/${string}/coApplicants/${string}/verificationCode`
  | "wallets/registration/securityCode/email";

type Verify = <T extends Answer>(answer: T, resource: CodeResource | undefined) => Promise<T | undefined>;

/**
 * For requests that the bank carries out only after the user has entered a code, which the response says. `verify` asks for the code, has
 * the resource check it, and returns the resource's response in place of the first one. It returns undefined if the user gives up. The
 * returned window must be rendered in the page. `taken` runs once the bank has, or may have, carried out the request after a code was
 * entered.
 */
export function useVerification(words?: CodeWords, taken?: () => void): [verify: Verify, window: ReactNode] {
  const [asked, setAsked] = useState<{ resource: CodeResource; settle: (answer?: Answer) => void } | null>(null);
  const end = (answer?: Answer) => {
    if (answer) taken?.();
    asked?.settle(answer);
    setAsked(null);
  };
  return [
    async <T extends Answer>(answer: T, resource: CodeResource | undefined) => {
      if (!resource || !("tokenAvailable" in answer && answer.tokenAvailable)) return answer;
      return new Promise<T | undefined>((settle) => setAsked({ resource, settle: settle as (answer?: Answer) => void }));
    },
    asked && (
      <Component
        name="otp-verification"
        family="base-components"
        params={{
          baseUrl: asked.resource,
          carriesOut: true,
          callback: end,
          callbackFailure: ({ mayBeDone }) => mayBeDone && taken?.(),
          cancelCallback: () => end(),
          words,
        }}
      />
    ),
  ];
}
