/**
 * Arabic texts for a form that tries out wallet services: a credit, a debit and a KYC update. The
 * keys under "services" identify the service, and only their values are translated.
 */
export const translations = () => ({
  "wallet-api-test": {
    header: "اختبار API للمحفظة",
    service: "الخدمة",
    services: { credit: "إيداع في محفظة", debit: "خصم من محفظة", kyc: "تحديث بيانات KYC" },
    merchantId: "معرّف التاجر",
    externalReferenceNo: "الرقم المرجعي الخارجي",
    walletDetail: "رقم الهاتف المحمول لصاحب المحفظة",
    emailId: "البريد الإلكتروني لصاحب المحفظة",
    amount: "المبلغ",
    comments: "التعليقات",
    bbdpb: "استرداد نقدي ليوم التخفيضات الكبرى",
    iphone: "السلعة 6234",
  },
});
