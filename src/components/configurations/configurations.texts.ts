/*
 * Holds the texts of the configuration screens: headings, field labels, and the wording for each
 * card, configuration type and category. They go to `bundle` under one name, and other code reads
 * them from `nls` by key.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys are part of the code, while the wording is not: a text can change freely, but a renamed
 * key must change wherever it is read. The `filter` and `reset` texts, for example, label the two
 * buttons of `FilteredTable`. An entry in `cards` has a title and a description; one in `types` or
 * `categories` is a single text.
 */
export const nls = bundle("configurations", {
  header: "System Configuration",
  cards: {
    AllConfigurations: { title: "All Configurations", description: "The properties of every category, by their type" },
    AdvancedConfigurations: { title: "Advanced Configurations", description: "Find a property by its id, description or category" },
    MandatoryConfigurations: { title: "Mandatory Configurations", description: "What the bank needs before going live" },
  },
  types: {
    BASE: "Properties for different categories such as adapter, repositories, masking, extension etc.",
    VARIABLE: "Enables Configuration property for different application environment.",
    ERROR: "Error code and Error message configuration based on user locale.",
    INFORMATIONMESSAGES: "Provides Information messages property based on user locale.",
    WEBSERVICES: "Properties related to Outbound Web Services configuration parameter.",
    DMS: "Property for dynamic monitoring interpreter to monitor host adapter calls.",
    INDIRECTION: "Indirected Values for sensitive data such as account numbers, Customer ID etc.",
  },
  type: "Configuration Type",
  description: "Description",
  category: "Category",
  restServices: "REST Services",
  details: "Configuration Details",
  subCategory: "Sub-Category",
  filter: "Filter",
  reset: "Reset",
  selectCategory: "You must select a Category",
  categories: {
    OriginationConfig: "Origination",
    EMailConfiguration: "Email",
    MaskingPattern: "Masking pattern configuration",
    Masking: "Type of masking",
    calculatorconfig: "Calculator",
    fileuploadconfig: "File upload",
    reportconfig: "Report configuration",
    mobileconfig: "Mobile configuration",
  },
});
