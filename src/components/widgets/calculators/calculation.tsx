import type { ReactNode } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";

interface Props<T> {
  /** A heading for the fields, if the calculator's own heading doesn't explain them. */
  heading?: string;
  submit: string;
  /** Further buttons. */
  more?: ReactNode;
  /** The result. It's requested from the bank when the user submits valid entries. */
  result: Reading<T>;
  /** Shows the result. */
  shown: (result: T) => ReactNode;
  children: ReactNode;
}

/** The fields of a calculator, with the result below them. */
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
