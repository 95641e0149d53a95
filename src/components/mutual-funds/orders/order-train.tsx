import { Button, Text } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { totalsOf } from "@/base-models/money";
import { askUser } from "@/base-models/questions";
import { Component, useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { BackHandler } from "@/framework/elements/api/forms/back-handler";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Steps } from "@/framework/elements/api/forms/steps";
import type { InvestmentAccount } from "@/records/mutual-funds";
import { nls as generic } from "@/resources/nls/generic";
import type { OrderCart } from "./cart";
import { nls } from "./order.texts";

interface Props<Order extends object> {
  cart: OrderCart<Order>;
  /** The customer's investment accounts. Customers without one must open one first. */
  accounts: Reading<readonly InvestmentAccount[]>;
  texts: { fund: string; details: string; selected: string; another: string };
  /** How many orders may be placed together. */
  most?: number;
  /** The two steps of an order: choosing the fund, and the details. */
  fund: () => ReactNode;
  details: () => ReactNode;
  /** True if the order was placed before and is being changed. It then has no cart, and keeps its fund. */
  placed?: boolean;
  onCheckout: () => unknown;
}

/**
 * The steps to an order: the fund, the details, and the cart with the orders that are placed together. Customers without an investment
 * account are invited to open one.
 */
export const OrderTrain = (<Order extends object>(props: Props<Order>) => (
  <Loaded reading={props.accounts}>
    {(accounts) => (accounts.length ? <Stops {...props} /> : <Component name="open-investment-account-landing" />)}
  </Loaded>
)) as <Order extends object>(props: Props<Order>) => ReactNode;

const Stops = observer(<Order extends object>({ cart, texts, most, fund, details, placed, onCheckout }: Props<Order>) => {
  if (placed) return details();
  const { stop, entries } = cart;
  if (stop === "cart") return <Cart {...{ cart, texts, most, onCheckout }} />;
  return (
    <>
      <Steps
        steps={[
          { id: "fund", label: texts.fund },
          { id: "details", label: texts.details },
        ]}
        current={stop}
        done={stop === "details" ? ["fund"] : []}
        onChoose={(id) => id === "fund" && cart.go("fund")}
      />
      {/* An entry of the cart that is being changed returns there by "Save" or "Cancel". This button would lose the changes. */}
      {entries.length > 0 && !cart.changed && (
        <Button variant="subtle" onClick={() => cart.go("cart")}>
          {format(nls.toCart, { count: entries.length })}
        </Button>
      )}
      {(cart.changed || (stop === "details" && !cart.given)) && (
        <BackHandler
          onBack={async () => {
            if (!cart.changed) cart.go("fund");
            else if (!cart.differs || (await askUser(generic.common.back, nls.back))) cart.cancel!();
          }}
        />
      )}
      {stop === "fund" ? fund() : details()}
    </>
  );
}) as <Order extends object>(props: Props<Order>) => ReactNode;

type CartProps<Order extends object> = Pick<Props<Order>, "cart" | "texts" | "most" | "onCheckout">;

const Cart = observer(<Order extends object>({ cart, texts, most, onCheckout }: CartProps<Order>) => {
  const { entries } = cart;
  const dashboard = useDashboard();
  return (
    <FormPage
      sendsNothing
      heading={texts.selected}
      submit={nls.checkout}
      onSubmit={onCheckout}
      onCancel={async () => {
        if (await askUser(generic.common.cancel, nls.cancelQuestion)) dashboard.switchModule();
      }}
      more={
        <Button variant="default" size="md" disabled={most !== undefined && entries.length >= most} onClick={cart.another}>
          {texts.another}
        </Button>
      }
    >
      <Table
        label={texts.selected}
        rows={entries}
        columns={[
          { key: "names", label: nls.schemeName, value: ({ names }) => names.join(" → ") },
          { key: "folio", label: nls.folioNumber, value: ({ folio }) => folio },
          { key: "amount", label: nls.orderAmount, value: ({ amount }) => amount },
        ]}
        actions={(entry) => [
          { label: nls.edit, onClick: () => cart.change(entry) },
          { label: nls.deleteOrder, final: true, yes: generic.common.yes, question: nls.deleteQuestion, onClick: () => cart.drop(entry) },
        ]}
      />
      <Rows
        rows={[
          { label: nls.count, value: entries.length },
          { label: nls.total, value: totalsOf(entries.map(({ amount }) => amount)) },
        ]}
      />
      {entries.some(({ provisional }) => provisional) && <Text size="sm">{nls.provisional}</Text>}
    </FormPage>
  );
}) as <Order extends object>(props: CartProps<Order>) => ReactNode;

interface FormProps<Order extends object> {
  heading?: string;
  cart: OrderCart<Order>;
  order: { accepted: string };
  /** The codes of the order's schemes. */
  schemes: string;
  placed?: boolean;
  /** How many orders may be placed together. */
  most?: number;
  another: string;
  /** Called to submit the order. `andAnother` is true if the user wants to add another one. */
  onSubmit: (andAnother: boolean) => unknown;
  children: ReactNode;
}

/** The form for the details of an order, with the terms that the customer has to accept. */
export const OrderForm = observer(
  <Order extends object>({
    heading,
    cart,
    order,
    schemes,
    placed,
    most = Number.POSITIVE_INFINITY,
    another,
    onSubmit,
    children,
  }: FormProps<Order>) => {
    const [tracker] = useState(() => new ValidationTracker());
    const isNew = !placed && !cart.changed;
    return (
      <FormPage
        sendsNothing
        heading={heading}
        tracker={tracker}
        submit={isNew ? nls.submit : nls.save}
        onSubmit={() => onSubmit(false)}
        onBack={isNew ? () => cart.go("fund") : undefined}
        onCancel={placed ? undefined : cart.cancel}
        more={
          isNew && (
            <CallButton
              variant="default"
              size="md"
              disabled={cart.entries.length >= most}
              onClick={async () => (await tracker.check()) && onSubmit(true)}
            >
              {another}
            </CallButton>
          )
        }
      >
        {children}
        <FormSection heading={nls.termsHeading}>
          <TermsField label={nls.agree} to={schemes} required={nls.termsMissing} link={nls.viewTerms} {...field(order, "accepted")}>
            <p>{nls.terms}</p>
          </TermsField>
        </FormSection>
      </FormPage>
    );
  },
) as <Order extends object>(props: FormProps<Order>) => ReactNode;
