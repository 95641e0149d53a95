import { observable } from "mobx";
import type { ReactNode } from "react";
import type { Answer } from "@/framework/base-models/request";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/generic";
import type { Confirmation } from "../confirm-screen/confirmation";
import type { SectionedRows } from "../display/row-sections";
import { FormPage } from "./form-page";
import { Review } from "./review";
import { reviewScreen } from "./review-screen";

interface Flow<Params extends object, Entered extends object, Request extends object, T extends Answer> {
  /** The form's name. The review is the component with "review-" before it. */
  component: string;
  /** What is done: the heading of the review, and of the form unless that has another. */
  transactionName: string;
  heading?: string;
  /** What the form begins with, from the parameters that it was opened with. */
  start: (params: Params) => Entered;
  /** What else happens at each showing of the form, such as a read that its fields need. */
  opened?: (entered: Entered) => unknown;
  /** The form's sections, with fields for the members of what is entered. */
  fields: (entered: Entered, params: Params) => ReactNode;
  /** What is reviewed and sent of it. An approver gets the same from the bank. */
  request: (entered: Entered) => Request | Promise<Request>;
  rows: (request: Request) => SectionedRows;
  banner?: string;
  /** The texts of the buttons that lead to the review and to the call, where they aren't the usual ones. */
  buttons?: { review?: string; confirm?: string };
  send: (request: Request) => Promise<T>;
  confirmation?: Confirmation | ((answer: T, request: Request) => Confirmation);
}

/**
 * A form, its review, and the way to the confirm screen. The form's file exports `form`, the review's file `review`; all else that they
 * need is here.
 */
export function flow<Params extends object, Entered extends object, Request extends object, T extends Answer>(
  the: Flow<Params, Entered, Request, T>,
): { form: Screen<Params>; review: Screen<{ data: Request }> } {
  const { confirmation } = the;
  const viewModel = ({ dashboard, params }: ComponentParams<Params>) => ({
    params,
    entered: observable(the.start(params), {}, { deep: false }),
    opened() {
      dashboard.headerName = the.heading ?? the.transactionName;
      return the.opened?.(this.entered);
    },
    async review() {
      const data = await the.request(this.entered);
      await dashboard.loadNamed(`review-${the.component}`, { data }, this);
    },
  });
  return {
    form: screen(viewModel, (vm) => (
      <FormPage submit={the.buttons?.review ?? nls.common.review} onSubmit={() => vm.review()}>
        {the.fields(vm.entered, vm.params)}
      </FormPage>
    )),
    review: reviewScreen<Request, object>((request, flow) => (
      <Review
        transactionName={the.transactionName}
        banner={the.banner}
        submit={the.buttons?.confirm}
        rows={the.rows(request)}
        onConfirm={flow && (() => the.send(request))}
        confirmation={typeof confirmation === "function" ? (answer) => confirmation(answer, request) : confirmation}
      />
    )),
  };
}
