import { Component } from "@/framework/component";
import { toLogin } from "./visitor";

/** Asks a visitor for the code that the bank has sent for a registration. */
export const CodeCheck = ({
  registrationId,
  message,
  onConfirmed,
}: {
  registrationId: string;
  /** In place of what the form says by itself. */
  message?: string;
  onConfirmed: () => void;
}) => (
  <Component
    name="otp-verification"
    family="base-components"
    params={{ baseUrl: `registration/${registrationId}`, templateDefault: true, message, callback: onConfirmed, cancelCallback: toLogin }}
  />
);
