/** A field in the customer's message or in the bank's reply, with the mask that hides a part of it. */
export interface BankingAttribute {
  name: string;
  attributeMask: string;
}

/** The bank's reply to a customer's text message or missed call. */
export interface BankingEvent {
  id?: string;
  channel: "SMS" | "MISSED_CALL";
  description: string;
  /** The word that the customer's message starts with. */
  input: string;
  pinRequired: boolean;
  /** The number that the customer calls. */
  contactNumber: string;
  locale: string;
  response: string;
  requestAttributes?: BankingAttribute[];
  dataAttributes?: BankingAttribute[];
}

/** The ways in which a customer can send requests to the bank: by SMS or by a missed call. */
export interface BankingRegistration {
  smsBankingEnabled: boolean;
  missedCallEnabled: boolean;
}
