/**
 * Arabic texts for claiming a payment into an account at this bank or another. The claimPayment
 * group covers entering the account, with a message for when the two account numbers differ, and
 * globalpayee labels the details of person and payment.
 */
export const translations = () => ({
  "bank-details": {
    payments: {
      peertopeer: {
        accountInformation: "استلام الأموال",
        claimPayment: {
          accountWith: "الحساب لدى",
          thisBank: "هذا البنك",
          otherBank: "بنك آخر",
          confirmAccount: "تأكيد رقم الحساب",
          accountNoValidation: "رقما الحساب غير متطابقين.",
        },
        globalpayee: {
          firstName: "الاسم الأول",
          lastName: "اسم العائلة",
          email: "البريد الإلكتروني",
          accountNumber: "رقم الحساب",
          ifsc: "رمز IFSC",
          from: "المُرسِل",
          amount: "المبلغ",
        },
      },
    },
  },
});
