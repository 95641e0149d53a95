/** A part of the customer's message or of the answer, and how much of it is hidden. */
export interface BankingAttribute {
  name: string;
  attributeMask: string;
}

/** How the bank answers a customer's message or missed call. */
export interface BankingEvent {
  id?: string;
  channel: "SMS" | "MISSED_CALL";
  description: string;
  /** The word that the message begins with. */
  input: string;
  pinRequired: boolean;
  /** The number that is called. */
  contactNumber: string;
  locale: string;
  response: string;
  requestAttributes?: BankingAttribute[];
  dataAttributes?: BankingAttribute[];
}

/** By which ways a customer may ask the bank. */
export interface BankingRegistration {
  smsBankingEnabled: boolean;
  missedCallEnabled: boolean;
}
