/*
 * Renders one account as a list item: its name, its balance, a line of particulars and a link to
 * its statement. The pages behind the links depend on the type of the account, and both links pass
 * on its id. The balance goes through underType, so that it follows the same sign rule as the
 * total in the heading above it.
 */
import { Anchor, Text } from "@mantine/core";
import { format, formatDate, rateText } from "@/base-models/formatters";
import { detailsOf, statementOf } from "@/components/accounts/account-pages";
import { nls as accountDetails } from "@/components/demand-deposits/demand-deposit-details/texts";
import { useDashboard } from "@/framework/component";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { toScreen } from "@/framework/elements/api/links/offered";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import type { Holding } from "@/records/accounts";
import { underType } from "../type-total";
import styles from "./summary.module.css";
import { nls } from "./texts";

/** An account with links to its details and its statement. */
export function AccountLine({ holding }: { holding: Holding }) {
  const dashboard = useDashboard();
  // The interest text needs both a rate other than zero and a maturity date, so an account with a
  // rate but no maturity date shows none.
  const { id, type, name, balance, status, interestRate, maturityDate } = holding;
  // If toScreen returns no handler, the name becomes plain text instead of a button that does
  // nothing.
  const details = toScreen(dashboard, detailsOf(type), { id });
  return (
    <li>
      {details ? (
        <Anchor
          component="button"
          type="button"
          fw={500}
          title={format(nls.accountSummary.linkDetails, { accountNo: id.displayValue })}
          onClick={details}
        >
          {name}
        </Anchor>
      ) : (
        <Text fw={500}>{name}</Text>
      )}
      <strong className={styles.balance}>
        <FormattedValue value={underType(type, balance)} />
      </strong>
      <span className={styles.about}>
        {id.displayValue}
        {status === "DORMANT" && <span>{accountDetails.demandDepositDetails.status.DORMANT}</span>}
        {!!interestRate && maturityDate && (
          <span>
            {format(nls.accountSummary.interest, { interestRate: rateText(interestRate), maturityDate: formatDate(maturityDate) })}
          </span>
        )}
      </span>
      <ScreenLink size="sm" className={styles.statement} to={statementOf[type]} params={{ id }}>
        {nls.labels.statement}
      </ScreenLink>
    </li>
  );
}
