/**
 * Gives the display pattern for masked card numbers and the relative service addresses for credit
 * cards. Names in braces, such as {cardId}, are placeholders that need a value before the address
 * can be requested.
 */
export const CREDIT_CARD_CONSTANT = {
  /** N stands for a digit that is shown, X for a masked one. */
  CREDITCARD_MASKING_FORMAT: "NNNN NNXX XXXX NNNN",
};

/**
 * Blocking, cancelling and activating share this address, so the address doesn't tell them apart.
 * What is sent there has to.
 */
const status = "accounts/cards/credit/{creditCardId}/status";

/**
 * The placeholder for the card differs: {cardId} for statements, {creditCardId} elsewhere. A value
 * given under the other name has no place to go.
 */
export const CARD_SERVICE_URL = {
  URL: {
    CREDIT_CARDS: "accounts/cards/credit?expand=ALL",
    CREDIT_CARD_UNBILLED_STATEMENT: "accounts/cards/credit/{cardId}/statements?type=UNBILLED",
    CREDIT_CARD_BILLED_STATEMENT: "accounts/cards/credit/{cardId}/statements",
    CREDIT_CARD_BILLED_STATEMENT_MONTH: "accounts/cards/credit/{cardId}/statements?statementYear={year}&statementMonth={month}",
    VERIFY_CREDIT_CARD_PAYMENT: "payments/transfers/creditCard",
    CONFIRM_CREDIT_CARD_PAYMENT: "payments/transfers/creditCard/{paymentId}",
    CONFIRM_CREDIT_CARD_PAYMENT_WITHAUTH: "payments/transfers/creditCard/{paymentId}/authentication",
    CREDIT_BILLCYCLE_DATES: "enumerations/billcycles",
    CREDIT_LIMIT: "accounts/cards/credit/{creditCardId}/limit",
    CREDIT_BLOCK: status,
    CREDIT_CANCEL: status,
    CREDIT_ACTIVATE: status,
    CREDIT_RELATION: "parties/{partyId}/relations",
    CREDIT_ADDON: "accounts/cards/credit/{creditCardId}/supplementary",
    CREDIT_REPLACE: "accounts/cards/credit/{creditCardId}/replace",
    CREDIT_BILLCYCLE: "accounts/cards/credit/{creditCardId}/billcycle",
    CREDIT_SERVICE_REQUEST: "servicerequest?status=PE&entity=CR",
    BANK_CONF: "bankConfiguration",
    CREDIT_PIN_REQUEST: "accounts/cards/credit/{creditCardId}/credentials",
  },
} as const;
