/*
 * Holds the English texts of the screen that tests connections.
 */
import { bundle } from "@/resources/bundle";

/**
 * `enterGateway` and `enterEmail` each serve all required fields of their form, which is why they
 * list every value that is needed.
 */
export const nls = bundle("configuration-details", {
  header: "Configuration Details",
  gateway: "Gateway",
  ip: "Gateway IP",
  port: "Port",
  testHost: "Check Host Availability",
  enterGateway: "Please enter Gateway IP and Port",
  email: "Email",
  hostName: "Host Name",
  from: "From",
  to: "To",
  testEmail: "Send Test Email",
  enterEmail: "Please enter Host name, port, From and To email address to test connection",
  result: "Connection Test",
  successful: "Test Successful",
  unreachable: "Host Unreachable",
});
