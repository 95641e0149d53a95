/*
 * Presents a single request for money with its amount, requester and comments. Paying hands the
 * data to the payment's review, while declining is done here and then reported to the root model.
 * The balance, if known, decides whether paying is possible.
 */
import { Button, Group } from "@mantine/core";
import { format, withLabel } from "@/base-models/formatters";
import { compare } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { type ComponentParams, screen } from "@/framework/screen";
import type { FundsRequest } from "@/records/wallets";
import { nls as generic } from "@/resources/nls/generic";
import { decline } from "../wallet";
import { nls } from "./texts";

interface Params {
  request: FundsRequest;
  /** The balance of the user's wallet, if the bank returns it. */
  balance?: Amount;
}

/** Another holder's request for money, which the user can pay or decline. The component that opens this one lists the requests. */
export default screen(
  ({ params, rootModel, dashboard }: ComponentParams<Params, { declined(request: FundsRequest): void }>) => ({
    ...params,
    // Arranges the request like the Payment of the wallet-pay flow: `requestedBy` becomes `name`,
    // and missing comments become an empty text. With a `notificationId`, that flow sends nothing
    // but the ID.
    pay() {
      const { notificationId, requestedBy: name, requesterEmail, amount, comments = "" } = params.request;
      dashboard.loadComponent("review-wallet-pay", { data: { notificationId, name, requesterEmail, amount, comments } });
    },
    // Inside the method, `decline` is the imported function, not the method itself. The root model
    // hears of it only after the call succeeds, so a failed one leaves the request listed.
    async decline() {
      await decline(params.request.notificationId);
      rootModel.declined(params.request);
    },
  }),
  ({ request: { requestedBy, requesterEmail, amount, comments }, balance, pay, decline }) => {
    // An unknown balance doesn't block paying. With a balance of 500, a request for 500 can be
    // paid, but one for 500.01 disables the button and shows the message.
    const suffices = !balance || compare(amount.amount, balance.amount, amount.currency) <= 0;
    return (
      <PageSection heading={format(nls.requested, { name: requestedBy })} aside={<FormattedValue value={amount} />}>
        <p>
          <FormattedValue value={requesterEmail} />
        </p>
        {comments && <p>{comments}</p>}
        {!suffices && <p>{nls.insufficient}</p>}
        <Group>
          <Button disabled={!suffices} onClick={pay}>
            {nls.pay}
          </Button>
          <ConfirmAction
            label={nls.decline}
            heading={withLabel(nls.decline, requestedBy)}
            final
            yes={generic.common.yes}
            question={nls.declineQuestion}
            onClick={decline}
          />
        </Group>
      </PageSection>
    );
  },
);
