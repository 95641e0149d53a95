/*
 * Supplies the initial configured properties as a tree: type, then category, then a list of flat
 * records whose values are all strings, even flags and numbers. The tree is built inside the
 * function given to `stored`, with small helpers for records that share a shape. Callers reshape
 * what the helpers return, by mapping rows to their own field names or by spreading a record and
 * overriding single fields.
 */
import { stored } from "../../server/state";

/** A configured property. Which fields it has follows from its type. */
export type Property = Record<string, string>;

/**
 * Each list starts with the same balance row, followed by the row from the arguments. Callers
 * unpack rows by position, as code, text and summary, so a new order here would silently swap
 * their fields.
 */
const messages = (code: string, text: string): [string, string, string][] => [
  ["PERN_PAY_0001", "The account's balance is too low.", "Balance"],
  [code, text, "Limits"],
];

/** The properties that aren't read by the app itself, by type and category. */
export const properties = stored(
  (): Record<string, Record<string, Property[]>> => ({
    VARIABLE: {
      EMailConfiguration: ["PROD", "UAT"].map((environmentId) => ({
        propertyId: "MAIL_HOST",
        environmentId,
        propertyValue: `mail.${environmentId.toLowerCase()}.example`,
        factoryShippedFlag: "N",
        propertyComments: "Where letters are handed over",
      })),
      mobileconfig: [
        { propertyId: "MIN_VERSION", environmentId: "PROD", propertyValue: "2.4", factoryShippedFlag: "Y", propertyComments: "" },
      ],
    },
    ERROR: {
      ErrorMessagesConfig_en: messages("PERN_LIM_0004", "You have reached your daily limit.").map(
        ([errorCode, errorMessage, summaryText]) => ({
          errorCode,
          userLocaleId: "en",
          errorMessage,
          summaryText,
          factoryShippedFlag: "Y",
        }),
      ),
    },
    INFORMATIONMESSAGES: {
      InfoMessagesConfig_en: messages("PERN_INF_0010", "Your request awaits approval.").map(([infoCode, infoMessage, summaryText]) => ({
        infoCode,
        userLocaleId: "en",
        infoMessage,
        summaryText,
        factoryShippedFlag: "Y",
      })),
    },
    DMS: {
      DMSHostConfig: [watched("payments.HostAdapter", "transfer", "HOST")],
      DMSHostNestedConfig: [{ ...watched("accounts.HostAdapter", "read", "HOST"), nesting: "Y" }],
      DMSUIConfig: [watched("channel.Interceptor", "answer", "UI")],
    },
    WEBSERVICES: {
      OutboundWebserviceConfig: [
        service("AccountService", "read", "accounts"),
        { ...service("AccountService", "open", "accounts"), user: "", password: "" },
        service("PaymentService", "transfer", "payments"),
      ],
    },
    RESTSERVICES: {
      "": [
        { serviceId: "BranchLocatorTest", authentication: "N", serviceUrl: "https://test.example/locator" },
        {
          serviceId: "BranchLocator",
          authType: "BASIC",
          authentication: "Y",
          contextUrl: "/locator",
          credentialStoreKey: "locator",
          credentialStoreType: "WALLET",
          objectVersionNumber: "1",
          requestMediaType: "application/json",
          responseMediaType: "application/json",
          serviceUrl: "https://services.example/locator",
        },
      ],
    },
  }),
);

/**
 * A function declaration, so `properties` can use it although it stands further down.
 */
function watched(className: string, methodName: string, ofType: string): Property {
  // The method is part of the id, so that two methods of one class stay apart:
  // `payments.HostAdapter` and `transfer` give `payments.HostAdapter.transfer`.
  const propertyId = `${className}.${methodName}`;
  // `nesting` starts as `N`, and the nested category sets it to `Y` after spreading. Overriding
  // `className` or `methodName` that way would leave the old `propertyId` behind.
  return { propertyId, propertyValue: "N~N", className, methodName, monitor: "N", nesting: "N", interpreter: "Standard", ofType };
}

/**
 * Operations of one service with the same path differ only in `propertyId` and `process`. For
 * `AccountService`, `read` and `accounts`, the id is `AccountService.read`, the stub
 * `AccountServiceStub` and its class `accounts.Stub`.
 */
function service(serviceId: string, process: string, path: string): Property {
  // Fields without a value are empty strings, not left out, so each record has the same keys.
  return {
    propertyId: `${serviceId}.${process}`,
    serviceId,
    process,
    service: serviceId,
    url: `https://host.example/${path}?wsdl`,
    nameSpace: `urn:${path}`,
    timeOut: "30",
    proxyClassName: "",
    stubService: `${serviceId}Stub`,
    stubClass: `${path}.Stub`,
    endpointName: "Main",
    endPointUrl: `https://host.example/${path}`,
    ip: "10.0.0.7",
    port: "443",
    user: "channel",
    password: "Host-Secret-1",
    securityPolicy: "USERNAME",
    httpBasicAuthConnector: "",
    httpBasicAuthRealm: "",
    anonymousSecurityPolicy: "",
    anonymousSecurityKeyName: "",
  };
}
