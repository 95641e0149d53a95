import { Component } from "@/framework/component";
import { toLogin } from "./visitor";

/** Asks a visitor for the code that the bank has sent for a registration. */
export const CodeCheck = ({ registrationId, onConfirmed }: { registrationId: string; onConfirmed: () => void }) => (
  <Component
    name="otp-verification"
    family="base-components"
    params={{ baseUrl: `registration/${registrationId}`, templateDefault: true, callback: onConfirmed, cancelCallback: toLogin }}
  />
);
