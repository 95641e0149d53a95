/*
 * Provides the Arabic texts for online registration in two stages. The first identifies the
 * customer by credit card or by account details, and the second creates the user name and
 * password. The type-only import serves just to type the parameter, so the bank's values come from
 * the caller.
 */
import type { bank } from "@/resources/bank";

/**
 * The bank's name goes into haveAcct and termsAndConditionsPopUp at call time. The expiryInvalid
 * example, 08/29, shows month before year as printed on a card, so it has to match the order the
 * input accepts. In confirmationMessage1 the quoted words repeat the logIn.login label; rename one
 * without the other and the sentence points to a button that is no longer there.
 */
export const translations = ({ name }: typeof bank) => ({
  registration: {
    headerName: "التسجيل",
    pagetitle: { getOnline: "انضم إلينا عبر الإنترنت!" },
    buttons: { continueButton: "متابعة" },
    creditCardDetails: {
      cardNoLabel: "رقم بطاقة الائتمان",
      nameLabel: "الاسم كما يظهر على البطاقة",
      expiryDateLabel: "تاريخ انتهاء بطاقة الائتمان",
      cvvLabel: "رقم CVV",
      emailLabel: "البريد الإلكتروني",
      dobLabel: "تاريخ الميلاد",
    },
    accountDetails: {
      customerIdLabel: "رقم العميل",
      acctNoLabel: "رقم الحساب",
      firstNameLabel: "الاسم الأول",
      lastNameLabel: "اسم العائلة",
      emailLabel: "البريد الإلكتروني",
      dobLabel: "تاريخ الميلاد",
      debitCardNoLabel: "رقم بطاقة الخصم",
      debitCardPinLabel: "رمز PIN لبطاقة الخصم",
    },
    messages: {
      usernamePlaceholder: "أدخل بريدك الإلكتروني",
      haveAcct: `هل لديك حساب لدى ${name}؟`,
      accountDetail: "رائع! أعطنا بعض تفاصيل حسابك لنبحث عنك.",
      accountType: "نوع الحساب",
      mandatoryDebitCardNumber: "رقم بطاقة الخصم إلزامي",
      mandatoryDebitPin: "رمز PIN لبطاقة الخصم إلزامي",
      emailInvalid: "البريد الإلكتروني غير صالح",
      expiryInvalid: "أدخل الشهر والسنة كما على البطاقة، مثل 08/29",
    },
  },

  "registration-user-create": {
    headerName: "التسجيل",
    buttons: { finishButton: "التسجيل" },
    logIn: {
      nameLabel: "اسم المستخدم",
      passwordLabel: "كلمة المرور",
      reEnterPasswordLabel: "إعادة إدخال كلمة المرور",
      login: "تسجيل الدخول",
    },
    messages: {
      usernamePlaceholder: "أدخل اسم المستخدم",
      logInDetails: "أنشئ بيانات الدخول الخاصة بك",
      finishMessage: "تم بنجاح!",
      confirmationMessage1: 'انقر "تسجيل الدخول" لتبدأ معاملاتك المصرفية في أي مكان وأي وقت!',
      agreementCheck: "وافق على الشروط والأحكام",
      terms: "أوافق على الشروط والأحكام",
      termsAndConditionsPopUp: `شروط وأحكام ${name}`,
      userRegistrationSuccessMessage: "تهانينا، سجّلت بنجاح!",
      userRegistrationConfirmationMessage: "انقر أدناه لتسجيل الدخول.",
    },
  },
});
