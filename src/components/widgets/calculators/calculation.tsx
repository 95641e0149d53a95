import type { ReactNode } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";

interface Props<T> {
  /** What the fields ask, where the calculator's own heading doesn't say it. */
  heading?: string;
  submit: string;
  /** Further buttons. */
  more?: ReactNode;
  /** Asks the bank when every field is right. */
  result: Reading<T>;
  /** Shows what the bank has reckoned. */
  shown: (result: T) => ReactNode;
  children: ReactNode;
}

/** The fields of a calculator, and below them what comes of them. */
export const Calculation = <T,>({ heading, submit, more, result, shown, children }: Props<T>) => (
  <>
    <FormPage losesNothing submit={submit} onSubmit={() => result.read()} onCancel={null} more={more}>
      <FormSection heading={heading}>{children}</FormSection>
    </FormPage>
    <Results reading={result}>
      <Loaded reading={result}>{(value) => <PageSection>{shown(value)}</PageSection>}</Loaded>
    </Results>
  </>
);
