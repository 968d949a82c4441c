/** Code, phone prefix, currency, time zone, latitude and longitude of the countries and regions served. */
const rows = `
AE 971 AED Asia/Dubai 23.4 53.8
AL 355 ALL Europe/Tirane 41.2 20.2
AM 374 AMD Asia/Yerevan 40.1 45.0
AO 244 AOA Africa/Luanda -11.2 17.9
AR 54 ARS America/Argentina/Buenos_Aires -38.4 -63.6
AT 43 EUR Europe/Vienna 47.5 14.6
AU 61 AUD Australia/Sydney -25.3 133.8
AZ 994 AZN Asia/Baku 40.1 47.6
BA 387 BAM Europe/Sarajevo 43.9 17.7
BD 880 BDT Asia/Dhaka 23.7 90.4
BE 32 EUR Europe/Brussels 50.5 4.5
BG 359 BGN Europe/Sofia 42.7 25.5
BH 973 BHD Asia/Bahrain 26.0 50.6
BO 591 BOB America/La_Paz -16.3 -63.6
BR 55 BRL America/Sao_Paulo -14.2 -51.9
BW 267 BWP Africa/Gaborone -22.3 24.7
CA 1 CAD America/Toronto 56.1 -106.3
CH 41 CHF Europe/Zurich 46.8 8.2
CI 225 XOF Africa/Abidjan 7.5 -5.5
CL 56 CLP America/Santiago -35.7 -71.5
CM 237 XAF Africa/Douala 7.4 12.4
CN 86 CNY PRC 36.596537 109.49081
CO 57 COP America/Bogota 4.6 -74.3
CR 506 CRC America/Costa_Rica 9.7 -83.8
CY 357 EUR Asia/Nicosia 35.1 33.4
CZ 420 CZK Europe/Prague 49.8 15.5
DE 49 EUR Europe/Berlin 51.2 10.5
DK 45 DKK Europe/Copenhagen 56.3 9.5
DO 1809 DOP America/Santo_Domingo 18.7 -70.2
DZ 213 DZD Africa/Algiers 28.0 1.7
EC 593 USD America/Guayaquil -1.8 -78.2
EE 372 EUR Europe/Tallinn 58.6 25.0
EG 20 EGP Africa/Cairo 26.8 30.8
ES 34 EUR Europe/Madrid 40.5 -3.7
ET 251 ETB Africa/Addis_Ababa 9.1 40.5
FI 358 EUR Europe/Helsinki 61.9 25.7
FJ 679 FJD Pacific/Fiji -17.7 178.1
FR 33 EUR Europe/Paris 46.2 2.2
GB 44 GBP Europe/London 55.4 -3.4
GE 995 GEL Asia/Tbilisi 42.3 43.4
GH 233 GHS Africa/Accra 7.9 -1.0
GR 30 EUR Europe/Athens 39.1 21.8
GT 502 GTQ America/Guatemala 15.8 -90.2
HK 852 HKD Asia/Hong_Kong 22.3 114.2
HN 504 HNL America/Tegucigalpa 15.2 -86.2
HR 385 EUR Europe/Zagreb 45.1 15.2
HU 36 HUF Europe/Budapest 47.2 19.5
ID 62 IDR Asia/Jakarta -0.8 113.9
IE 353 EUR Europe/Dublin 53.4 -8.2
IL 972 ILS Asia/Jerusalem 31.0 34.9
IN 91 INR Asia/Kolkata 20.6 79.0
IQ 964 IQD Asia/Baghdad 33.2 43.7
IS 354 ISK Atlantic/Reykjavik 65.0 -19.0
IT 39 EUR Europe/Rome 41.9 12.6
JM 1876 JMD America/Jamaica 18.1 -77.3
JO 962 JOD Asia/Amman 30.6 36.2
JP 81 JPY Asia/Tokyo 36.2 138.3
KE 254 KES Africa/Nairobi -0.0 37.9
KH 855 KHR Asia/Phnom_Penh 12.6 105.0
KR 82 KRW Asia/Seoul 35.9 127.8
KW 965 KWD Asia/Kuwait 29.3 47.5
KZ 7 KZT Asia/Almaty 48.0 66.9
LA 856 LAK Asia/Vientiane 19.9 102.5
LB 961 LBP Asia/Beirut 33.9 35.9
LI 423 CHF Europe/Vaduz 47.2 9.6
LK 94 LKR Asia/Colombo 7.9 80.8
LT 370 EUR Europe/Vilnius 55.2 23.9
LU 352 EUR Europe/Luxembourg 49.8 6.1
LV 371 EUR Europe/Riga 56.9 24.6
MA 212 MAD Africa/Casablanca 31.8 -7.1
MD 373 MDL Europe/Chisinau 47.4 28.4
ME 382 EUR Europe/Podgorica 42.7 19.4
MG 261 MGA Indian/Antananarivo -18.8 46.9
MK 389 MKD Europe/Skopje 41.6 21.7
MM 95 MMK Asia/Yangon 21.9 96.0
MN 976 MNT Asia/Ulaanbaatar 46.9 103.8
MO 853 MOP Asia/Macau 22.2 113.5
MT 356 EUR Europe/Malta 35.9 14.4
MU 230 MUR Indian/Mauritius -20.3 57.6
MV 960 MVR Indian/Maldives 3.2 73.2
MX 52 MXN America/Mexico_City 23.6 -102.6
MY 60 MYR Asia/Kuala_Lumpur 4.2 102.0
MZ 258 MZN Africa/Maputo -18.7 35.5
NA 264 NAD Africa/Windhoek -23.0 18.5
NG 234 NGN Africa/Lagos 9.1 8.7
NL 31 EUR Europe/Amsterdam 52.1 5.3
NO 47 NOK Europe/Oslo 60.5 8.5
NP 977 NPR Asia/Kathmandu 28.4 84.1
NZ 64 NZD Pacific/Auckland -40.9 174.9
OM 968 OMR Asia/Muscat 21.5 55.9
PA 507 PAB America/Panama 8.5 -80.8
PE 51 PEN America/Lima -9.2 -75.0
PG 675 PGK Pacific/Port_Moresby -6.3 143.9
PH 63 PHP Asia/Manila 12.9 121.8
PK 92 PKR Asia/Karachi 30.4 69.3
PL 48 PLN Europe/Warsaw 51.9 19.1
PR 1787 USD America/Puerto_Rico 18.2 -66.6
PT 351 EUR Europe/Lisbon 39.4 -8.2
PY 595 PYG America/Asuncion -23.4 -58.4
QA 974 QAR Asia/Qatar 25.4 51.2
RO 40 RON Europe/Bucharest 45.9 25.0
RS 381 RSD Europe/Belgrade 44.0 21.0
RU 7 RUB Europe/Moscow 61.5 105.3
RW 250 RWF Africa/Kigali -1.9 29.9
SA 966 SAR Asia/Riyadh 23.9 45.1
SE 46 SEK Europe/Stockholm 60.1 18.6
SG 65 SGD Asia/Singapore 1.35 103.8
SI 386 EUR Europe/Ljubljana 46.2 15.0
SK 421 EUR Europe/Bratislava 48.7 19.7
SN 221 XOF Africa/Dakar 14.5 -14.5
SV 503 USD America/El_Salvador 13.8 -88.9
TH 66 THB Asia/Bangkok 15.9 101.0
TN 216 TND Africa/Tunis 33.9 9.5
TR 90 TRY Europe/Istanbul 39.0 35.2
TT 1868 TTD America/Port_of_Spain 10.7 -61.2
TW 886 TWD Asia/Taipei 23.7 121.0
TZ 255 TZS Africa/Dar_es_Salaam -6.4 34.9
UA 380 UAH Europe/Kyiv 48.4 31.2
UG 256 UGX Africa/Kampala 1.4 32.3
US 1 USD America/New_York 37.1 -95.7
UY 598 UYU America/Montevideo -32.5 -55.8
UZ 998 UZS Asia/Tashkent 41.4 64.6
VN 84 VND Asia/Ho_Chi_Minh 14.1 108.3
ZA 27 ZAR Africa/Johannesburg -30.6 22.9
ZM 260 ZMW Africa/Lusaka -13.1 27.8
ZW 263 USD Africa/Harare -19.0 29.2`;

export interface Country {
  code: string;
  phonePrefix: string;
  currency: string;
  timezone: string;
  latitude: string;
  longitude: string;
}

export const countries: Country[] = rows
  .trim()
  .split('\n')
  .map((row) => {
    const [code, phonePrefix, currency, timezone, latitude, longitude] = row.split(' ') as [
      string,
      string,
      string,
      string,
      string,
      string,
    ];
    return { code, phonePrefix, currency, timezone, latitude, longitude };
  });
