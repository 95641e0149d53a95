/** A group's name and what it holds. The names are the keys of the labels, too. */
export type Tree = Record<string, string>;

/** What customers do for themselves, the everyday things first. */
const retail: Tree = {
  ACCOUNTS_TITLE: `demand-deposits demand-deposit-details demand-deposit-transactions demand-deposit-statement-request historical-statement
    account-financial-summary unclear-funds sweep-in-instruction generate-mmid transfer-casa electronic-statement access-point-details
    open-instant-savings-account view-statement`,
  payments_money_title: `payments-money-transfer payments-transfers adhoc-payments fund-transfer fund-transfer-history scheduled-payments
    standing-instructions-landing standing-instructions-list favorites claim-payment-dashboard debtor-money-request debtor-group-list
    issue-demand-draft adhoc-draft imps-status-inquiry inward-remittance outward-remittance nach-mandate multiple-payments`,
  manage_payees_title: "bank-account-payee payee-list payee-view-edit manage-payees-billers delete-payee display-name",
  UPI: `transfer-payee-upi adhoc-transfer-vpa upi-request-money upi-pending-request split-money-list transaction-history manage-vpa
    block-unblock-upi`,
  PAYMENTS_TITLE: `manage-bill-payments bill-payments bills-pay quick-bill-payment quick-recharge register-biller modify-biller biller-list
    bill-payments-favorites payment-history multiple-bill-payments bill-payment bbps-mainpage utility-bill-payments`,
  cheque_book_title: "cheque-book-request cheque-book-request-tracking cheque-status-inquiry cheque-stop-unblock",
  cpps_title: "submit-cheque fetch-cheque cheque-status cpps",
  TERM_DEPOSIT_ACCOUNT: `term-deposits td-details td-open td-topup td-amend td-partial-redeem td-redeem view-payout-instruction
    term-deposit-transactions term-deposit-statement-request print-download-td-receipt maturity-history customer-projected-income
    td-details-graph open-fd-calculator lien-inquiry view-deposit-rate govt-social-security-scheme redemption`,
  RECURRING_DEPOSIT_TITLE: `rd-details create-rd rd-topup rd-amend rd-redeem rd-arrears recurring-deposit-transactions
    recurring-deposit-statement-request rd-calculator`,
  "loan-on-deposit": "open-deposit-loan close-deposit-loan",
  loans_title: `loans loan-details loan-repayment loan-transactions loan-schedule loan-disbursement loan-calculator loan-film-strip lms
    agri-loan-details agri-loan-statement agri-loan-repayment`,
  apply_loans_title: `apply-loan-online apply-loans apply-for-loan instant-personal-loan apply-education-loan apply-gold-loan
    view-gold-loan-status apply-kcc-loan view-kcc-application-status agri-loan shishu-mudra-loan apply-vuzi`,
  CARDS_TITLE: `debit-card-list debit-card-apply debit-card-instant-pin debit-card-atmposlimit debit-card-manage-intrnatl debit-card-intlimits
    debit-card-block-unblock debit-card-hotlisting debit-card-mandate international-usage virtual-card-request card-tokenisation
    visa-master-si prepaid-card-summary ncmc-wallet kudovant-points`,
  CREDIT_CARD_TITLE: `card-details card-statement card-pay auto-pay block-card request-pin creditcard-reset-pin add-on-card apply-credit-card
    Pre-Approved-Credit-Card credit-card credit-card-summary credit-card-statement credit-card-limits credit-card-pin credit-card-block
    credit-card-hotlist Credit-Card-Payment Credit-Card-registration Credit-Card-registration-list tolvany-creditcard-management
    tolvany-creditcard-payment`,
  certificates: `interest-certificates interest-certificate-casa interest-certificate-td interest-certificate-loans provisional-interest
    actual-interest balance-certificate tds`,
  REQUESTS_TITLE: `service-requests-menu register-request create-register-request service-requests-track request-statement locker-request
    application-tracking-base track-application apply-online apply-now`,
  nominee_title: "casa-nominee-list td-nominee-list rd-nominee-list nominee",
  AGGREGATE_ACCOUNT: "link-account-dashboard aggreate_accounts_list add-ext-bank",
  WEALTH_MANAGEMENT: `mutual-funds investment-details-dashboard open-investment-account-landing risk-profile-account-selection
    purchase-mutual-fund-train redeem-funds-global switch-funds-global order-status capital-gain-reports dividend-reports transaction-reports
    mutual_fund gold-bonds sovereign-gold-bond`,
  DEMAT_TITLE: `demat-account-query demat-balance-inquiry demat-account-details demat-billing-details demat-isin-search
    demat-transaction-query demat-instructions-status-details demat-status-details demat-account-opening demat-account-status easba-mainpage`,
  PERSONAL_FINANCE_MANAGEMENT: "trends transaction-list manage-spend-categories list-budget list-goal goal-category-selection",
  TAX_TITLE: `direct-tax direct_tax online_tax_payment income-tax-payment other-tax-payment income-tax-efiling view-form-26as goods-service-tax
    goods_service_tax pay_gst check_gst_payment_status generate_receipt pay_direct_tax_regenerate_challan initiate-form-15gh view-form-15gh
    form-15 form-download tax-payment tds-inquiry`,
  RECEIPTS_TITLE: "army-receipts pm-receipts regenerate-tax-challan",
  Donation_title: "donations pm-relief Donate_to_pm_cares army-relief",
  GOVT_SCHEME_TITLE_Social: `pmjjy-mainpage enroll-pradhan-mantri-surksha enroll-jeevan-jyoti-yojana pmsby pmjjby atal-pension-yojana
    atal-pension-yojna enroll_atal_pension_yojan national-pension-system national_pension_system nps_open_account nps_deposit
    public-provident-fund public_provident_fund sukanya-samriddhi-yojana ss-yojana senior-citizen-ss senior_citizen_savings_scheme
    kisan-vikas-patra kisan_vikas_patra mahila-samman-savings-certificate pension-seva-portal pension_Seva_Portal
    submit-pension-life-certificate submit-pensioner-life-certificate aadhar-seeding lpg-id-updation`,
  insurance_subsidiary: `insurance-mutual-funds apply-for-insurance life_insurance e-insurance-account-open e_insurance_account_opening tata-aig
    Bajaj_allianz_Health_insurance Bajaj_allianz_Home_insurance Bajaj_allianz_Motor_insurance Bajaj_allianz_Travel_insurance`,
  SERVICES_TITLE: `add-on-services self-services door-step-banking Doorstep_Banking_with_Integra Doorstep_Banking_with_Atyati kisan-services
    apply-for-pos msme-services buyerApp-integration sellerApp-integration cheggout-integration gbm-mainpage interest-rate-enquiry
    forex-calculator lgt-txn`,
  MAILBOX_TITLE: "mailbox-base alert-list notification-list",
  ACCOUNTS_PROFILE: `profile my-profile session-summary update-email verify-email update-mobile update-address change-pan aadhaar-update
    update-re-kyc compliance-base fatca-form preview-brand-list side-menu dashboard-create view-dashboard-design third-party-consents`,
  SECURITY: `security-menu change-password change-tpin set-tpin lock-txn-pwd enable-financial-transaction my-limits customer-level-limit
    otprequestmode register-deregister-offline-otp view-user-security-question digital-signature-enrol digital-signature-deenrol
    alerts-list manage-alerts-subscription sms-reg-dereg sms-primary-account vernacular-sms`,
  "mobile-banking": `mobile-banking-registration mobile-app-registration-deregistration MB-activation-code-generation block-unblock-mb reset-mpin
    reset-mb-tpin mobile-mpin-reset`,
  CUSTOMER_SERVICES: "customer-support atm-locator faqs feedback-capture feedback-new help",
};

/** What a company's makers, approvers and viewers have beside the accounts and payments of a customer. */
const corporate: Tree = {
  ACCOUNTS_TITLE: retail.ACCOUNTS_TITLE!,
  payments_money_title: retail.payments_money_title!,
  manage_payees_title: retail.manage_payees_title!,
  FILE_UPLOAD: "file-upload imps-bulk-upload file-view file-create",
  PAYMENTS_TITLE: retail.PAYMENTS_TITLE!,
  cheque_book_title: retail.cheque_book_title!,
  cpps_title: retail.cpps_title!,
  TERM_DEPOSIT_ACCOUNT: `${retail.TERM_DEPOSIT_ACCOUNT} td-corporate-details`,
  RECURRING_DEPOSIT_TITLE: retail.RECURRING_DEPOSIT_TITLE!,
  sweep_out_title: "sweep-in-transaction sweep-out-transaction sweep-view-transaction sweep-amend-transaction",
  loans_title_corp: retail.loans_title!,
  LIQUIDITY_MANAGEMENT_TITLE: "liquidity-management create-structure list-structure view-sweep-log",
  VIRTUAL_ACCOUNT_MANAGEMENT_TITLE: `virtual-account-management virtual-entity-landing virtual-entity-search virtual-entity-create
    virtual-account-landing virtual-account-main virtual-account-search virtual-account virtual-account-statement
    virtual-multi-currency-account-main virtual-multi-currency-account virtual-multi-currency-account-search virtual-structure
    virtual-structure-search virtual-account-structure-create remitter-list remittance-search virtual-identifiers-create create-move-money
    virtual-entity`,
  TRADE_FINANCE: `letter-of-credit lc-nav-bar import-lc export-lc guarantee guarantee-list outward-guarantees bills list-collection
    import-bills export-bills discrepancies export-credits`,
  BENEFICIARY_MAINTENANCE: "search-beneficiary-maintenance",
  fx_title: "forex-txn forex-beneficiaries view-forex-deal",
  SUPPLY_CHAIN_FINANCE: `supply-chain-finance program-management-global select-role onboard-counter-party-form counter-party-list
    invoice-creation-home select-role-invoice invoice-accept-reject request-finance-global view-finances`,
  "credit-facility-title": `facility-collateral-management credit-facility facility-overview facility-details choose-facility-option
    choose-sub-facility-option apply-new-facility-landing collaterals collateral-overview collateral-details search-credit-line
    application-tracker-film-strip`,
  CREDIT_CARD_TITLE: retail.CREDIT_CARD_TITLE!,
  certificates: retail.certificates!,
  TAX_TITLE: `${retail.TAX_TITLE} tax-payment-single-level-txns tax-payment-multi-level-txns`,
  REQUESTS_TITLE: retail.REQUESTS_TITLE!,
  MAILBOX_TITLE: retail.MAILBOX_TITLE!,
  REPORTS: "report-generation report-list",
  ACCOUNTS_PROFILE: `${retail.ACCOUNTS_PROFILE} entity-compliance-base`,
  SECURITY: retail.SECURITY!,
  CUSTOMER_SERVICES: retail.CUSTOMER_SERVICES!,
};

/** What a company's administrator sets for its users. */
const corporateAdministrator: Tree = {
  USER_MANAGEMENT: "users list-user user-alias-map security-keys",
  APPROVALS: "workflow-type workflow rule-type rules user-group-type",
  ACCESS_MANAGEMENT:
    "access-management-base user-access-management-base party-base user-base relationship-matrix-base relationship-mapping-base",
  LIMITS: "limit-search limit-package-search my-limits",
  FILE_UPLOAD: "file-identifier-search user-search user-search-type",
  REPORTS: "report-generation report-list reports-type",
  INQUIRES: "audit-log session-summary",
  MAILBOX_TITLE: retail.MAILBOX_TITLE!,
  ACCOUNTS_PROFILE: "profile change-password view-user-security-question feedback-capture",
};

/** What the bank's own staff maintains. */
const administrator: Tree = {
  ON_BOARDING: `users create-admin-userlist help-desk-user-search preference-base linkage-base user-alias-map merchant-dashboard
    merchant-template-dashboard biller-search digital-signature-enrol-admin digital-signature-deenrol-admin user-credentials`,
  ACCESS_POLICIES: `application-role-base entitlements-base access-point-search access-point-group-search search-segments task-aspects
    transaction-group-search`,
  ACCESS_MANAGEMENT:
    "access-management-base user-access-management-base party-base user-base relationship-matrix-base relationship-mapping-base",
  APPROVALS: "workflow-type workflow rule-type rules user-group-type",
  LIMITS: "limit-search limit-package-search list-user",
  SECURITY: `segment-authentication-mapping authentication-mode-configuration view-security-question-maintenance security-question-check
    policy-search tpin-policy-search security-keys`,
  OAUTH: "identity-domain-search resource-server-search client-search",
  PRINT_MAILER: "print-user-search generate-pre-print map-pre-print print-pre-print inquire-pre-print generate-pin print-pin",
  COMMUNICATION: "mailbox-base alert-list notification-list mailers-base mapping-base alerts-maintenance-search alerts-select-user",
  SETUP: `task-purpose-landing segment-payee-restriction-mapping manage-category biller-category-landing view-forex-deal-settings
    view-network-preference goal-category-list spend-category-landing tax-payment-config transaction-cutoff transaction-blackout
    user-segments-product-list td-product-mapping profile-maintenance-search application-message-list sms-banking-search`,
  FILE_UPLOAD: "file-identifier-search user-search user-search-type file-create",
  SERVICE_REQUEST_CONFIG: "service-requests-base service-requests-base-main service-requests-search manage-service-request",
  USER_EXPERIENCE: "template-list theme-list feedback-template-search feedback-analysis location-search workflow-base origination",
  CONFIGURATION: "system-configuration-home system-rules-map clari5-efrms",
  API_BUILDER: "api-group-search api-builder-search",
  CREDIT_CARD: "Credit-Card-validation Credit-Card-customer-listing Credit-Card-payment-report Credit-Card-si-report",
  BRIMDIGITAL: "global-config revoke-brimdigital update-brimdigital brimdigital-status",
  REPORTS: "report-generation report-list reports-type",
  INQUIRES: "audit-log session-summary",
  ACCOUNTS_PROFILE: "profile my-limits",
};

export const trees = { RETAIL: retail, CORP: corporate, CORPADMIN: corporateAdministrator, ADMIN: administrator };
