/*
 * Shows the details that identify a card, followed by any children the caller passes. The card
 * supplies each row except the customer's name, which comes from the dashboard's user data, so
 * this works only where useDashboard does.
 */
import { Box } from "@mantine/core";
import type { ReactNode } from "react";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { DebitCard } from "@/records/debit-cards";
import { statusName, typeName } from "./debit-cards";
import { nls } from "./debit-cards.texts";

const { debitCards: labels } = nls;

interface Props {
  card: DebitCard;
  /** Shown instead of the name of the card's status. */
  status?: string;
  /**
   * Drawn below the rows. Without children, the box and its margin are left out too.
   */
  children?: ReactNode;
}

/** The details of the card that a screen is about. */
export function DebitCardHead({ card, status = statusName(card.cardStatus), children }: Props) {
  // Without a profile, the name row gets no value. A profile that lacks a middle name gets an
  // empty one, and the gap is closed afterwards: "Ann  Lee" becomes "Ann Lee".
  const { userProfile } = useDashboard().userData;
  return (
    <PageSection>
      <Rows
        rows={[
          {
            label: labels.customerName,
            value:
              userProfile &&
              format(labels.fullName, { middleName: "", ...userProfile })
                .replace(/ +/g, " ")
                .trim(),
          },
          { label: labels.nameOnCard, value: card.cardHolderName },
          { label: labels.cardType, value: typeName(card.cardType) },
          { label: labels.accountNo, value: card.accountId },
          { label: labels.cardNumber, value: card.cardNo },
          { label: labels.validThru, value: card.expiryDate, date: "monthYearFormat" },
          { label: labels.status, value: status },
        ]}
      />
      {children && <Box mt="md">{children}</Box>}
    </PageSection>
  );
}
