/** Groups by name, with their contents: entries, or entries and further groups. The names are also the keys of the labels. */
export type Tree = { [group: string]: string | [entries: string, groups: Tree] };

/**
 * Both company and customer menus start from this pair. It is typed as a pair, not as
 * Tree[string], because the customers' menu takes it apart: accounts[0] has to be the entries and
 * accounts[1] the groups, whereas the wider type would also allow a plain string. That menu
 * spreads the groups into a new object before it adds nominee_title, so the company's menu, which
 * uses the pair itself, doesn't get that group. The value of certificates shows that a group can
 * hold entries and a deeper group at once.
 */
const accounts: [string, Tree] = [
  `demand-deposits demand-deposit-details demand-deposit-transactions unclear-funds sweep-in-instruction generate-mmid transfer-casa
  access-point-details open-instant-savings-account`,
  {
    demand_deposit_statement: `demand-deposit-statement-request historical-statement electronic-statement account-financial-summary`,
    cheque_book_title: "cheque-book-request cheque-book-request-tracking cheque-status-inquiry cheque-stop-unblock",
    cpps_title: "submit-cheque fetch-cheque cheque-status cpps",
    certificates: [
      "balance-certificate provisional-interest actual-interest tds",
      { "interest-certificates": "interest-certificate-casa interest-certificate-td interest-certificate-loans" },
    ],
    AGGREGATE_ACCOUNT: "link-account-dashboard aggreate_accounts_list add-ext-bank",
  },
];

/**
 * Entries that customers and companies share, in the order in which they are listed. The
 * customers' menu continues the string with "scan-to-pay wallet", so a name added at the end here
 * comes before those two. The space in that template matters: without it, "adhoc-draft" and
 * "scan-to-pay" would become one unknown name. The line break and the indentation are part of the
 * string as well, so names are separated by runs of whitespace, not by exactly one space.
 */
const transfers = `payments-money-transfer adhoc-payments multiple-payments favorites claim-payment-dashboard debtor-money-request
  debtor-group-list issue-demand-draft adhoc-draft`;
/**
 * The company's menu holds this very object, while the customers' menu copies its groups and puts
 * UPI after them. A group added here therefore appears in both, and before UPI for customers.
 * Adding UPI to this object instead would show it to companies too.
 */
const transferGroups: Tree = {
  manage_payees_title: "manage-payees-billers bank-account-payee payee-view-edit payee-list delete-payee display-name biller-list",
  standing_instructions_ltitle: "standing-instructions-landing standing-instructions-list scheduled-payments nach-mandate",
  INQUIRES: "fund-transfer-history imps-status-inquiry inward-remittance outward-remittance",
};

/**
 * A group without further groups is just a string, and both menus use this one unchanged as
 * PAYMENTS_TITLE. To add an entry for only one of them, extend the string where that menu uses it,
 * as is done with the transfers. Some names, such as quick-recharge, are also keys in
 * other-words.ts, so a renamed entry has to be renamed there too or it loses its search words.
 */
const bills = `manage-bill-payments bill-payments quick-bill-payment quick-recharge register-biller modify-biller payment-history
  bill-payments-favorites multiple-bill-payments bill-payment bbps-mainpage utility-bill-payments`;

/**
 * Only the part that both menus have in common. Each puts its own two names in front, since the
 * second one differs: customers get "term-deposits td-details td-open td-topup" and so on,
 * companies "term-deposits td-corporate-details td-open td-topup". The string has no space at its
 * beginning, so the templates supply it.
 */
const termDeposits = `td-open td-topup td-amend td-partial-redeem td-redeem view-redeem-deposits view-payout-instruction term-deposit-transactions
  term-deposit-statement-request print-download-td-receipt maturity-history customer-projected-income td-details-graph open-fd-calculator
  interest-rate-enquiry lien-inquiry`;
/**
 * Both menus spread these groups after TERM_DEPOSIT_ACCOUNT, so DEPOSITS_TITLE ends up with four
 * groups in this order: term deposits, recurring deposits, loans on deposits, and sweeps. As the
 * spread comes last, a key TERM_DEPOSIT_ACCOUNT in here would replace the list that each menu has
 * built for itself.
 */
const otherDeposits: Tree = {
  RECURRING_DEPOSIT_TITLE: `rd-details create-rd rd-topup rd-amend rd-redeem rd-arrears recurring-deposit-transactions
    recurring-deposit-statement-request rd-calculator`,
  "loan-on-deposit": "open-deposit-loan close-deposit-loan",
  sweep_out_title: "sweep-in-transaction sweep-out-transaction sweep-view-transaction sweep-amend-transaction",
};

/**
 * The same string serves in two shapes. Under LOAN it is the first half of a pair, followed by the
 * groups for applications and farm loans. Under loans_title_corp it is the whole group.
 */
const loans = "loans loan-details loan-repayment loan-transactions loan-schedule loan-disbursement loan-calculator loan-film-strip lms";

/**
 * Customers find this group one level down, within CARDS_TITLE and after the debit cards;
 * companies find it at the top level. CC_OVERVIEW is an entry although it looks like the name of a
 * group: only the place in the structure tells the two apart, not the spelling. Names differ in
 * their use of capitals, e.g. card-pay and Credit-Card-Payment, and have to be kept exactly as
 * they are.
 */
const creditCards = `CC_OVERVIEW card-details card-statement card-pay auto-pay block-card request-pin creditcard-reset-pin add-on-card
  credit-card-limits apply-credit-card Pre-Approved-Credit-Card Credit-Card-Payment Credit-Card-registration Credit-Card-registration-list
  tolvany-creditcard-management tolvany-creditcard-payment`;

/**
 * Companies get two more entries in front of these, for payments with a single level and with
 * several levels.
 */
const taxes = "tax-payment other-tax-payment tds-inquiry regenerate-tax-challan form-download";
/**
 * Both menus refer to this one object without copying it. Changing it at run time through one menu
 * would change the other as well, so treat it as read-only.
 */
const taxGroups: Tree = {
  income_tax_title: "income-tax-payment income-tax-efiling view-form-26as",
  direct_tax: "online_tax_payment pay_direct_tax_regenerate_challan",
  goods_service_tax: "pay_gst check_gst_payment_status generate_receipt",
  form_15gh_title: "initiate-form-15gh view-form-15gh form-15",
};

/**
 * Customers see these under SERVICES_TITLE, followed by "apply-online application-tracking-base";
 * companies see them at the top level, followed by apply-for-pos. That last name isn't part of the
 * shared string because the customers' menu already lists it directly under SERVICES_TITLE, and
 * would then have it twice.
 */
const requests = "service-requests-menu service-requests-track create-register-request register-request locker-request";

/**
 * The one string that all four menus use, so a change here reaches everybody. Three of them show
 * it as MAILBOX_TITLE. For the bank's own staff it is the beginning of COMMUNICATION.
 */
const mailbox = "mailbox-base alert-list notification-list";

/**
 * For customers and, with entity-compliance-base added, for companies. The two administrators'
 * menus also have a group ACCOUNTS_PROFILE, but write out their own shorter lists, so an entry
 * added here doesn't reach them.
 */
const profile = `profile change-password change-tpin set-tpin my-limits customer-level-limit session-summary update-email verify-email
  update-mobile update-address change-pan aadhaar-update update-re-kyc compliance-base fatca-form alerts-list dashboard-create
  view-dashboard-design preview-brand-list side-menu settings-menu generic-settings third-party-consents`;
/**
 * The bank's staff have a group called SECURITY too, with entirely different entries. As names of
 * groups are the keys of labels, both go by the same label, and a new wording for one changes the
 * other.
 */
const profileGroups: Tree = {
  SECURITY: `security-menu view-user-security-question lock-txn-pwd enable-financial-transaction otprequestmode
    register-deregister-offline-otp digital-signature-enrol digital-signature-deenrol sms-reg-dereg sms-primary-account vernacular-sms`,
  "mobile-banking": `mobile-banking-registration mobile-app-registration-deregistration MB-activation-code-generation block-unblock-mb
    reset-mpin reset-mb-tpin mobile-mpin-reset`,
};

/**
 * Closes the menus of customers and companies. A company's administrators have no such group,
 * which is why feedback-capture stands in their ACCOUNTS_PROFILE.
 */
const help = "customer-support atm-locator faqs feedback-capture help";

/** The menu of customers, with the everyday tasks first. */
const retail: Tree = {
  ACCOUNTS_TITLE: [accounts[0], { ...accounts[1], nominee_title: "casa-nominee-list td-nominee-list rd-nominee-list" }],
  payments_money_title: [
    `${transfers} scan-to-pay wallet`,
    {
      ...transferGroups,
      UPI: `transfer-payee-upi adhoc-transfer-vpa upi-request-money upi-pending-request split-money-list transaction-history manage-vpa
        block-unblock-upi`,
    },
  ],
  PAYMENTS_TITLE: bills,
  DEPOSITS_TITLE: ["", { TERM_DEPOSIT_ACCOUNT: `term-deposits td-details ${termDeposits}`, ...otherDeposits }],
  LOAN: [
    loans,
    {
      apply_loans_title: `apply-loan-online apply-loans apply-for-loan instant-personal-loan apply-education-loan apply-gold-loan
        view-gold-loan-status apply-kcc-loan view-kcc-application-status shishu-mudra-loan apply-vuzi`,
      agri_loans_title: "agri-loan agri-loan-details agri-loan-statement agri-loan-repayment",
    },
  ],
  CARDS_TITLE: [
    `debit-card-list debit-card debit-card-apply debit-card-instant-pin debit-card-atmposlimit debit-card-manage-intrnatl debit-card-intlimits
    debit-card-block-unblock debit-card-hotlisting debit-card-mandate virtual-card-request card-tokenisation visa-master-si
    prepaid-card-summary kudovant-points`,
    { CREDIT_CARD_TITLE: creditCards },
  ],
  WEALTH_MANAGEMENT: [
    "mutual-funds investment-details-dashboard mutual_fund gold-bonds sovereign-gold-bond",
    {
      START_INVESTING: "open-investment-account-landing risk-profile-account-selection",
      PLACE_ORDERS: "purchase-mutual-fund-train redeem-funds-global switch-funds-global order-status",
      REPORTS: "capital-gain-reports dividend-reports transaction-reports",
      DEMAT_TITLE: `demat-account-query demat-balance-inquiry demat-account-details demat-billing-details demat-isin-search
        demat-transaction-query demat-instructions-status-details demat-status-details demat-account-opening demat-account-status
        easba-mainpage`,
    },
  ],
  PERSONAL_FINANCE_MANAGEMENT: "trends transaction-list manage-spend-categories list-budget list-goal goal-category-selection",
  TAX_Center: [taxes, taxGroups],
  GOVT_SCHEME_TITLE_Social: [
    `govt-social-security-scheme pmjjy-mainpage enroll-pradhan-mantri-surksha enroll-jeevan-jyoti-yojana atal-pension-yojana ss-yojana
    public-provident-fund senior-citizen-ss kisan-vikas-patra mahila-samman-savings-certificate aadhar-seeding lpg-id-updation`,
    {
      national_pension_system: "nps_open_account nps_deposit nps-registration",
      pension_Seva_Portal: "pension-seva-portal submit-pension-life-certificate submit-pensioner-life-certificate",
    },
  ],
  insurance_subsidiary: `insurance-mutual-funds apply-for-insurance life_insurance e-insurance-account-open tata-aig
    Bajaj_allianz_Health_insurance Bajaj_allianz_Travel_insurance Bajaj_allianz_Home_insurance Bajaj_allianz_Motor_insurance`,
  SERVICES_TITLE: [
    `add-on-services self-services door-step-banking Doorstep_Banking_with_Integra Doorstep_Banking_with_Atyati gbm-mainpage
    kisan-services msme-services apply-for-pos buyerApp-integration sellerApp-integration cheggout-integration forex-calculator lgt-txn`,
    {
      REQUESTS_TITLE: `${requests} apply-online application-tracking-base`,
      Donation_title: "donations pm-relief army-relief pm-receipts army-receipts",
    },
  ],
  MAILBOX_TITLE: mailbox,
  ACCOUNTS_PROFILE: [profile, profileGroups],
  CUSTOMER_SERVICES: help,
};

/** The menu of a company's makers, approvers and viewers. */
const corporate: Tree = {
  ACCOUNTS_TITLE: accounts,
  payments_money_title: [transfers, transferGroups],
  FILE_UPLOAD: "file-upload imps-bulk-upload file-view",
  PAYMENTS_TITLE: bills,
  DEPOSITS_TITLE: ["", { TERM_DEPOSIT_ACCOUNT: `term-deposits td-corporate-details ${termDeposits}`, ...otherDeposits }],
  loans_title_corp: loans,
  CREDIT_CARD_TITLE: creditCards,
  LIQUIDITY_MANAGEMENT_TITLE: "liquidity-management list-structure create-structure view-sweep-log",
  VIRTUAL_ACCOUNT_MANAGEMENT_TITLE: [
    "virtual-account-management create-move-money virtual-account-statement",
    {
      "virtual-account-main": "virtual-account-landing virtual-account-search virtual-account",
      "virtual-multi-currency-account-main": "virtual-multi-currency-account-search virtual-multi-currency-account",
      "virtual-structure": "virtual-structure-search virtual-account-structure-create",
      "virtual-entity": "virtual-entity-landing virtual-entity-search virtual-entity-create",
      "remitter-list": "remittance-search virtual-identifiers-create",
    },
  ],
  TRADE_FINANCE: [
    "trade-finance-application-tracker",
    {
      "letter-of-credit": "lc-nav-bar import-lc export-lc",
      guarantee: "guarantee-list outward-guarantees",
      bills: "list-collection import-bills export-bills discrepancies",
      BENEFICIARY_MAINTENANCE: "search-beneficiary-maintenance",
    },
  ],
  fx_title: "forex-txn forex-beneficiaries export-credits view-forex-deal forex-calculator",
  SUPPLY_CHAIN_FINANCE: [
    "supply-chain-finance",
    {
      INVOICE_MANAGEMENT: "invoice-creation-home select-role-invoice invoice-accept-reject",
      FINANCE_MANAGEMENT: "request-finance-global view-finances",
      PROGRAM_MANAGEMENT: "program-management-global select-role",
      ASSOCIATED_PARTY_MANAGEMENT: "onboard-counter-party-form counter-party-list",
    },
  ],
  "facility-collateral-management": [
    `credit-facility facility-overview facility-details choose-facility-option choose-sub-facility-option apply-new-facility-landing
    application-tracker-film-strip search-credit-line`,
    { collaterals: "collateral-overview collateral-details" },
  ],
  TAX_Center: [`tax-payment-single-level-txns tax-payment-multi-level-txns ${taxes}`, taxGroups],
  REQUESTS_TITLE: `${requests} apply-for-pos`,
  REPORTS: "report-generation report-list",
  MAILBOX_TITLE: mailbox,
  ACCOUNTS_PROFILE: [`${profile} entity-compliance-base`, profileGroups],
  CUSTOMER_SERVICES: help,
};

/**
 * Shared by both administrators' menus. The type that allows either shape is enough here, as
 * neither menu indexes or spreads the value, unlike the accounts. It has to be declared above
 * them: the menus are built while the module loads, and reading a constant before its declaration
 * throws an error.
 */
const access: Tree[string] = [
  "",
  { ACCOUNT_ACCESS: "access-management-base user-access-management-base", RESOURCE_ACCESS: "party-base user-base" },
];

/** The menu of a company's administrators. */
const corporateAdministrator: Tree = {
  USER_MANAGEMENT: "users user-alias-map",
  APPROVALS: "workflow rules user-group-type",
  ACCESS_MANAGEMENT: access,
  PARTY_TO_PARTY_LINKAGE: "linkage-base",
  LIMITS: "limit-search limit-package-search list-user my-limits",
  FILE_UPLOAD: "file-identifier-search user-search file-upload file-view",
  REPORTS: "report-generation report-list reports-type audit-log",
  MAILBOX_TITLE: mailbox,
  ACCOUNTS_PROFILE: "profile change-password view-user-security-question session-summary feedback-capture",
};

/** The menu of the bank's own staff. */
const administrator: Tree = {
  ON_BOARDING: [
    `users create-admin-userlist help-desk-user-search user-alias-map digital-signature-enrol-admin
    digital-signature-deenrol-admin biller-search merchant-dashboard merchant-template-dashboard`,
    {
      CORPORATE_PREFERENCES: "preference-base",
      PARTY_TO_PARTY_LINKAGE: "linkage-base relationship-matrix-base relationship-mapping-base",
    },
  ],
  ACCESS_POLICIES: `application-role-base entitlements-base access-point-search access-point-group-search search-segments task-aspects
    transaction-group-search`,
  ACCESS_MANAGEMENT: access,
  APPROVALS: "workflow-type rule-type user-group-type",
  LIMITS: "limit-search limit-package-search list-user",
  SECURITY: [
    `segment-authentication-mapping authentication-mode-configuration view-security-question-maintenance security-question-check
    policy-search tpin-policy-search security-keys`,
    {
      OAUTH: "identity-domain-search resource-server-search client-search",
      PRINT_MAILER: "print-user-search generate-pre-print map-pre-print print-pre-print inquire-pre-print generate-pin print-pin",
    },
  ],
  COMMUNICATION: `${mailbox} mailers-base mapping-base alerts-maintenance-search manage-alerts-subscription alerts-select-user
    application-message-list sms-banking-search`,
  SETUP: `task-purpose-landing segment-payee-restriction-mapping manage-category biller-category-landing view-forex-deal-settings
    view-network-preference goal-category-list spend-category-landing tax-payment-config user-segments-product-list td-product-mapping
    profile-maintenance-search location-search workflow-base origination wallet-configuration`,
  FILE_UPLOAD: "file-create user-search-type file-upload file-view",
  SERVICE_REQUEST_CONFIG: "service-requests-search service-requests-base manage-service-request",
  USER_EXPERIENCE: "template-list theme-list feedback-template-search feedback-analysis",
  CONFIGURATION: [
    "system-configuration-home categories-home description-search system-rules-map clari5-efrms wallet-api-test",
    {
      API_BUILDER: "api-group-search api-builder-search code-generation-search",
      BRIMDIGITAL: "global-config revoke-brimdigital update-brimdigital brimdigital-status",
    },
  ],
  CONTROLS_AND_MONITORING: "audit-log transaction-cutoff transaction-blackout",
  CREDIT_CARD: "Credit-Card-validation Credit-Card-customer-listing Credit-Card-payment-report Credit-Card-si-report",
  REPORTS: "report-generation report-list reports-type wallet-reports",
  ACCOUNTS_PROFILE: "profile my-limits session-summary",
};

/**
 * Left without a type annotation so that the compiler knows exactly these four keys and rejects
 * others. An entry may be in several menus, e.g. file-upload in all but RETAIL, so its name alone
 * doesn't tell whose menu it is from.
 */
export const trees = { RETAIL: retail, CORP: corporate, CORPADMIN: corporateAdministrator, ADMIN: administrator };
