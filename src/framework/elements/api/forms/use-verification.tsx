import { type ReactNode, useState } from "react";
import type { Answer } from "@/base-models/request";
import { Component } from "@/framework/component";

/** What the window for the code says in place of the usual words. */
export interface CodeWords {
  message: string;
  code: string;
  /** Before the way to another code. */
  missing: string;
  again: string;
  wrong: string;
}

/** What a code proves or has the bank do, by its resource. */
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
 * For calls that the bank carries out only once a code was told, which their answer says. The resource checks the code; its answer counts in
 * place of the first. Nothing follows if the user gives up. The window must be shown in the page. `taken` hears that the bank has carried the
 * call out by a code, or may have.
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
