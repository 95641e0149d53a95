/*
 * Lays out the details of one credit card: nickname, services, bill, limits and the actions its
 * state allows. The selected card feeds just the nickname component, while the rest comes from the
 * details read for it. A few flags worked out at the start of CardPage decide which sections and
 * actions appear. When the international usage switch is confirmed, the update is sent first, and
 * its answer then goes to finishChange together with the refresh callback that reads the details
 * again.
 */
import { Stack } from "@mantine/core";
import { Component, useDashboard } from "@/framework/component";
import { finishChange } from "@/framework/elements/api/calls/finish-change";
import { ConfirmSwitch } from "@/framework/elements/api/display/confirm-switch";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type CreditCard, type CreditCardRecord, cardDebt, isActiveCard, isPrimaryCard } from "@/records/credit-cards";
import { nls as links } from "../card-links.texts";
import { CardServices } from "../card-services";
import { Activation } from "./activation";
import { BillingCycle } from "./billing-cycle";
import { updateInternationalUsage } from "./model";
import { RewardPoints } from "./reward-points";
import { nls } from "./texts";

const { creditCardDetails: labels } = nls;

/**
 * The details screen passes billingCycleDay just when the selected card is the one named in its
 * parameters. If the customer picks another card, it is undefined, so a day from a returned
 * request isn't offered for the wrong card.
 */
interface Props {
  /** The card as it was selected. This record also contains its nickname. */
  card: CreditCard;
  /**
   * Status, limits and amounts are taken from here and not from the selected card, so they follow
   * a refresh.
   */
  details: CreditCardRecord;
  /** Reads the details again. */
  refresh: () => void;
  /** The billing day from a request that was sent back, which is to be requested again. */
  billingCycleDay?: string;
}

/**
 * The due date row depends on the amount: with a total due of 250 it gets paymentDueDate, with 0
 * or no total it gets undefined. The billing day is likewise given for primary cards alone, which
 * are also the ones that can change it.
 */
export function CardPage({ card, details, refresh, billingCycleDay }: Props) {
  const dashboard = useDashboard();
  // limits has to be a list, even if it's empty, because its length is read directly. An empty one
  // leaves out the whole limits section, including the button to update them.
  const { creditCard, cardStatus, cardProduct, ownerName, expiryDate, limits } = details;
  // Needed for the limits button, the international switch, the billing cycle and the reward
  // points. Activation doesn't use it but tests for the status IAT itself.
  const active = isActiveCard(details);
  // The amount is part of the nickname component's key. If the debt goes from 100 to 40 after a
  // refresh, the key changes and React mounts the component anew with the current outstanding
  // amount instead of keeping its old state.
  const owed = cardDebt(details);
  // For users who may only view, the international switch stays visible but disabled, so its
  // setting can still be read. Activation, billing cycle and reward points are left out
  // altogether.
  const viewsOnly = dashboard.viewsOnly;
  return (
    <Stack gap="lg">
      <Component
        key={`${card.id.value} ${owed.amount}`}
        name="account-nickname"
        family="accounts"
        params={{ params: Object.assign(card, { outstandingAmount: owed }), editable: true }}
      />
      <CardServices id={creditCard} card={details}>
        <Component name="card-consents" family="creditcard" params={{ card: details }} optional />
      </CardServices>
      <PageSection>
        <Rows
          rows={[
            { label: links.card.cardNumber, value: creditCard },
            { label: labels.status, value: links.cardStatus[cardStatus] },
            {
              label: labels.cardType,
              value: [cardProduct && links.creditCardType[cardProduct], !isPrimaryCard(details) && links.creditCardType.addon],
            },
            { label: labels.cardHolder, value: ownerName },
            { label: labels.validThru, value: expiryDate, date: "monthYearFormat" },
            { label: labels.totalDue, value: details.totalAmountDue },
            { label: labels.minimumDue, value: details.minimumAmountDue },
            { label: labels.creditBalance, value: details.creditBalance },
            { label: labels.billingCycle, value: isPrimaryCard(details) ? details.billingCycleDay : undefined },
            { label: labels.dueDate, value: details.totalAmountDue?.amount ? details.paymentDueDate : undefined },
          ]}
        />
      </PageSection>
      {limits.length > 0 && (
        <PageSection heading={labels.limits}>
          <Table
            label={labels.limits}
            rows={limits}
            columns={[
              { key: "type", label: labels.limitType, value: ({ type }) => labels.limitTypes[type] },
              { key: "available", label: labels.available },
            ]}
          />
          {active && (
            <ScreenButton mt="md" variant="default" to="credit-card-limits" params={{ id: creditCard }}>
              {labels.updateLimits}
            </ScreenButton>
          )}
        </PageSection>
      )}
      <PageSection>
        <Stack>
          {active && (
            <ConfirmSwitch
              label={labels.internationalUsage}
              checked={details.isInternationalUsageAllowed}
              disabled={viewsOnly}
              question={(on) => ({
                title: labels.internationalUsage,
                text: on ? labels.enableInternational : labels.disableInternational,
              })}
              onChange={async (on) =>
                finishChange(dashboard, await updateInternationalUsage(creditCard.value, on), labels.internationalUsage, refresh, {
                  id: creditCard,
                  billingCycleDay: undefined, // belongs to another request
                })
              }
            />
          )}
          {cardStatus === "IAT" && !viewsOnly && <Activation card={details} />}
          {active && !viewsOnly && isPrimaryCard(details) && <BillingCycle card={details} chosen={billingCycleDay} refresh={refresh} />}
          {active && !viewsOnly && <RewardPoints id={creditCard} />}
        </Stack>
      </PageSection>
    </Stack>
  );
}
