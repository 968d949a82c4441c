/**
 * Areas within countries, indented below the area that contains them: name in the country's own language, after
 * "|" the English one if it differs, latitude, longitude, and the time zone if it differs from the area above.
 */
export const areaText = `
CN zh
  上海市|Shanghai 31.23 121.47
    上海市|Shanghai 31.23 121.47
      黄浦区|Huangpu 31.23 121.48
      徐汇区|Xuhui 31.19 121.44
      长宁区|Changning 31.22 121.42
      静安区|Jing'an 31.23 121.45
      普陀区|Putuo 31.25 121.40
      虹口区|Hongkou 31.26 121.50
      杨浦区|Yangpu 31.26 121.53
      闵行区|Minhang 31.11 121.38
      宝山区|Baoshan 31.41 121.49
      嘉定区|Jiading 31.38 121.27
      浦东新区|Pudong 31.22 121.54
      金山区|Jinshan 30.74 121.34
      松江区|Songjiang 31.03 121.23
      青浦区|Qingpu 31.15 121.12
      奉贤区|Fengxian 30.92 121.47
      崇明区|Chongming 31.62 121.40
  北京市|Beijing 39.90 116.41
    北京市|Beijing 39.90 116.41
      东城区|Dongcheng 39.93 116.42
      西城区|Xicheng 39.91 116.37
      朝阳区|Chaoyang 39.92 116.44
      海淀区|Haidian 39.96 116.30
      丰台区|Fengtai 39.86 116.29
      通州区|Tongzhou 39.91 116.66
      顺义区|Shunyi 40.13 116.65
      昌平区|Changping 40.22 116.23
      大兴区|Daxing 39.73 116.34
      密云区|Miyun 40.38 116.84
  天津市|Tianjin 39.08 117.20
    天津市|Tianjin 39.08 117.20
      和平区|Heping 39.12 117.20
      滨海新区|Binhai 39.00 117.71
  重庆市|Chongqing 29.56 106.55
    重庆市|Chongqing 29.56 106.55
      渝中区|Yuzhong 29.56 106.57
      江北区|Jiangbei 29.61 106.57
  广东省|Guangdong 23.13 113.27
    广州市|Guangzhou 23.13 113.26
      天河区|Tianhe 23.12 113.36
      越秀区|Yuexiu 23.13 113.27
      番禺区|Panyu 22.94 113.38
    深圳市|Shenzhen 22.54 114.06
      福田区|Futian 22.52 114.06
      南山区|Nanshan 22.53 113.93
      宝安区|Bao'an 22.55 113.88
      龙岗区|Longgang 22.72 114.25
    东莞市|Dongguan 23.02 113.75
    佛山市|Foshan 23.02 113.12
  浙江省|Zhejiang 30.27 120.15
    杭州市|Hangzhou 30.27 120.16
      西湖区|Xihu 30.26 120.13
      余杭区|Yuhang 30.42 120.30
      临安区|Lin'an 30.23 119.72
    宁波市|Ningbo 29.87 121.54
    湖州市|Huzhou 30.89 120.09
      安吉县|Anji 30.64 119.68
      德清县|Deqing 30.54 119.98
  江苏省|Jiangsu 32.06 118.80
    南京市|Nanjing 32.06 118.80
    苏州市|Suzhou 31.30 120.59
    无锡市|Wuxi 31.49 120.31
  山东省|Shandong 36.65 117.12
    济南市|Jinan 36.65 117.12
    青岛市|Qingdao 36.07 120.38
  四川省|Sichuan 30.57 104.07
    成都市|Chengdu 30.57 104.07
  湖北省|Hubei 30.59 114.31
    武汉市|Wuhan 30.59 114.31
  湖南省|Hunan 28.23 112.94
    长沙市|Changsha 28.23 112.94
  福建省|Fujian 26.07 119.30
    福州市|Fuzhou 26.07 119.30
    厦门市|Xiamen 24.48 118.09
  陕西省|Shaanxi 34.34 108.94
    西安市|Xi'an 34.34 108.94
  河南省|Henan 34.75 113.63
    郑州市|Zhengzhou 34.75 113.63
  河北省|Hebei 38.04 114.51
    石家庄市|Shijiazhuang 38.04 114.51
  辽宁省|Liaoning 41.81 123.43
    沈阳市|Shenyang 41.81 123.43
    大连市|Dalian 38.91 121.61
  吉林省|Jilin 43.82 125.32
    长春市|Changchun 43.82 125.32
  黑龙江省|Heilongjiang 45.80 126.53
    哈尔滨市|Harbin 45.80 126.53
  安徽省|Anhui 31.82 117.23
    合肥市|Hefei 31.82 117.23
  江西省|Jiangxi 28.68 115.86
    南昌市|Nanchang 28.68 115.86
  山西省|Shanxi 37.87 112.55
    太原市|Taiyuan 37.87 112.55
  内蒙古自治区|Inner Mongolia 40.84 111.75
    呼和浩特市|Hohhot 40.84 111.75
  广西壮族自治区|Guangxi 22.82 108.37
    南宁市|Nanning 22.82 108.37
  海南省|Hainan 20.04 110.20
    海口市|Haikou 20.04 110.20
    三亚市|Sanya 18.25 109.51
  贵州省|Guizhou 26.65 106.63
    贵阳市|Guiyang 26.65 106.63
  云南省|Yunnan 24.88 102.83
    昆明市|Kunming 24.88 102.83
  西藏自治区|Tibet 29.65 91.14
    拉萨市|Lhasa 29.65 91.14
  甘肃省|Gansu 36.06 103.83
    兰州市|Lanzhou 36.06 103.83
  青海省|Qinghai 36.62 101.78
    西宁市|Xining 36.62 101.78
  宁夏回族自治区|Ningxia 38.49 106.23
    银川市|Yinchuan 38.49 106.23
  新疆维吾尔自治区|Xinjiang 43.83 87.62
    乌鲁木齐市|Urumqi 43.83 87.62
DE de
  Baden-Württemberg 48.66 9.35
    Stuttgart 48.78 9.18
    Karlsruhe 49.01 8.40
    Freiburg 47.99 7.85
    Mannheim 49.49 8.47
  Bayern|Bavaria 48.79 11.50
    München|Munich 48.14 11.58
    Nürnberg|Nuremberg 49.45 11.08
    Augsburg 48.37 10.90
    Regensburg 49.01 12.10
  Berlin 52.52 13.40
    Charlottenburg-Wilmersdorf 52.50 13.28
    Friedrichshain-Kreuzberg 52.50 13.45
    Lichtenberg 52.53 13.50
    Marzahn-Hellersdorf 52.53 13.59
    Mitte 52.53 13.38
    Neukölln 52.44 13.45
    Pankow 52.57 13.40
    Reinickendorf 52.60 13.33
    Spandau 52.53 13.19
    Steglitz-Zehlendorf 52.43 13.26
    Tempelhof-Schöneberg 52.45 13.38
    Treptow-Köpenick 52.44 13.57
  Brandenburg 52.41 12.53
    Potsdam 52.39 13.06
    Cottbus 51.76 14.33
    Falkensee 52.56 13.09
  Bremen 53.08 8.80
  Hamburg 53.55 9.99
  Hessen|Hesse 50.65 9.16
    Frankfurt am Main 50.11 8.68
    Wiesbaden 50.08 8.24
    Kassel 51.32 9.50
  Mecklenburg-Vorpommern 53.61 12.43
    Rostock 54.09 12.10
    Schwerin 53.64 11.40
  Niedersachsen|Lower Saxony 52.64 9.85
    Hannover|Hanover 52.38 9.73
    Braunschweig 52.27 10.52
    Oldenburg 53.14 8.21
  Nordrhein-Westfalen|North Rhine-Westphalia 51.43 7.66
    Köln|Cologne 50.94 6.96
    Düsseldorf 51.23 6.78
    Dortmund 51.51 7.47
    Münster 51.96 7.63
  Rheinland-Pfalz|Rhineland-Palatinate 50.12 7.31
    Mainz 50.00 8.27
    Koblenz 50.36 7.59
  Saarland 49.40 7.02
  Sachsen|Saxony 51.10 13.20
    Dresden 51.05 13.74
    Leipzig 51.34 12.37
  Sachsen-Anhalt|Saxony-Anhalt 51.95 11.69
    Magdeburg 52.12 11.63
    Halle 51.48 11.97
  Schleswig-Holstein 54.22 9.70
    Kiel 54.32 10.14
    Lübeck 53.87 10.69
  Thüringen|Thuringia 51.01 10.85
    Erfurt 50.98 11.03
    Jena 50.93 11.59
AU en
  New South Wales -33.87 151.21
    Sydney -33.87 151.21
    Newcastle -32.93 151.78
    Wollongong -34.42 150.89
  Victoria -37.81 144.96 Australia/Melbourne
    Melbourne -37.81 144.96
    Geelong -38.15 144.36
  Queensland -27.47 153.03 Australia/Brisbane
    Brisbane -27.47 153.03
    Gold Coast -28.02 153.40
    Cairns -16.92 145.77
  Western Australia -31.95 115.86 Australia/Perth
    Perth -31.95 115.86
    Fremantle -32.06 115.74
  South Australia -34.93 138.60 Australia/Adelaide
    Adelaide -34.93 138.60
  Tasmania -42.88 147.33 Australia/Hobart
    Hobart -42.88 147.33
  Australian Capital Territory -35.28 149.13
    Canberra -35.28 149.13
  Northern Territory -12.46 130.84 Australia/Darwin
    Darwin -12.46 130.84
US en
  Arizona 33.45 -112.07 America/Phoenix
    Phoenix 33.45 -112.07
    Tucson 32.22 -110.97
  California 36.78 -119.42 America/Los_Angeles
    Los Angeles 34.05 -118.24
    San Diego 32.72 -117.16
    San Francisco 37.77 -122.42
    San Jose 37.34 -121.89
    Sacramento 38.58 -121.49
  Colorado 39.74 -104.99 America/Denver
    Denver 39.74 -104.99
  Florida 27.66 -81.52
    Miami 25.76 -80.19
    Orlando 28.54 -81.38
    Tampa 27.95 -82.46
  Georgia 33.75 -84.39
    Atlanta 33.75 -84.39
  Hawaii 21.31 -157.86 Pacific/Honolulu
    Honolulu 21.31 -157.86
  Illinois 41.88 -87.63 America/Chicago
    Chicago 41.88 -87.63
  Massachusetts 42.36 -71.06
    Boston 42.36 -71.06
  Michigan 42.33 -83.05 America/Detroit
    Detroit 42.33 -83.05
  Nevada 36.17 -115.14 America/Los_Angeles
    Las Vegas 36.17 -115.14
  New Jersey 40.74 -74.17
    Newark 40.74 -74.17
  New York 40.71 -74.01
    New York City 40.71 -74.01
    Buffalo 42.89 -78.88
  North Carolina 35.23 -80.84
    Charlotte 35.23 -80.84
    Raleigh 35.78 -78.64
  Oregon 45.52 -122.68 America/Los_Angeles
    Portland 45.52 -122.68
  Pennsylvania 39.95 -75.17
    Philadelphia 39.95 -75.17
  Texas 31.97 -99.90 America/Chicago
    Austin 30.27 -97.74
    Dallas 32.78 -96.80
    Houston 29.76 -95.37
    San Antonio 29.42 -98.49
  Utah 40.76 -111.89 America/Denver
    Salt Lake City 40.76 -111.89
  Washington 47.61 -122.33 America/Los_Angeles
    Seattle 47.61 -122.33
GB en
  England 52.36 -1.17
    London 51.51 -0.13
    Birmingham 52.49 -1.89
    Manchester 53.48 -2.24
    Bristol 51.45 -2.59
    Leeds 53.80 -1.55
  Scotland 56.49 -4.20
    Edinburgh 55.95 -3.19
    Glasgow 55.86 -4.25
  Wales 52.13 -3.78
    Cardiff 51.48 -3.18
  Northern Ireland 54.79 -6.49
    Belfast 54.60 -5.93
FR fr
  Île-de-France 48.85 2.35
    Paris 48.86 2.35
    Versailles 48.80 2.13
  Auvergne-Rhône-Alpes 45.76 4.84
    Lyon 45.76 4.84
    Grenoble 45.19 5.72
  Provence-Alpes-Côte d'Azur 43.94 6.07
    Marseille 43.30 5.37
    Nice 43.71 7.26
  Occitanie 43.89 3.28
    Toulouse 43.60 1.44
    Montpellier 43.61 3.88
  Nouvelle-Aquitaine 45.19 0.20
    Bordeaux 44.84 -0.58
  Grand Est 48.69 5.62
    Strasbourg 48.57 7.75
    Reims 49.26 4.03
  Hauts-de-France 49.97 2.77
    Lille 50.63 3.06
  Bretagne|Brittany 48.20 -2.93
    Rennes 48.12 -1.68
  Pays de la Loire 47.48 -0.79
    Nantes 47.22 -1.55
  Normandie|Normandy 49.12 0.11
    Rouen 49.44 1.10
  Bourgogne-Franche-Comté 47.24 4.81
    Dijon 47.32 5.04
  Centre-Val de Loire 47.48 1.69
    Orléans 47.90 1.91
  Corse|Corsica 42.15 9.11
    Ajaccio 41.92 8.74
ES es
  Andalucía|Andalusia 37.54 -4.73
    Sevilla|Seville 37.39 -5.98
    Málaga 36.72 -4.42
    Granada 37.18 -3.60
  Cataluña|Catalonia 41.59 1.52
    Barcelona 41.39 2.17
    Girona 41.98 2.82
  Comunidad de Madrid|Madrid 40.42 -3.70
    Madrid 40.42 -3.70
  Comunidad Valenciana|Valencia 39.48 -0.75
    Valencia 39.47 -0.38
    Alicante 38.35 -0.48
  País Vasco|Basque Country 43.04 -2.62
    Bilbao 43.26 -2.93
  Galicia 42.58 -8.13
    Vigo 42.24 -8.72
  Islas Baleares|Balearic Islands 39.57 2.65
    Palma 39.57 2.65
  Islas Canarias|Canary Islands 28.29 -16.63 Atlantic/Canary
    Las Palmas 28.12 -15.43
IT it
  Lombardia|Lombardy 45.48 9.85
    Milano|Milan 45.46 9.19
    Bergamo 45.70 9.67
  Lazio 41.90 12.50
    Roma|Rome 41.90 12.50
  Toscana|Tuscany 43.77 11.25
    Firenze|Florence 43.77 11.25
    Pisa 43.72 10.40
  Veneto 45.44 12.32
    Venezia|Venice 45.44 12.32
    Verona 45.44 10.99
  Piemonte|Piedmont 45.07 7.69
    Torino|Turin 45.07 7.69
  Emilia-Romagna 44.49 11.34
    Bologna 44.49 11.34
  Campania 40.85 14.27
    Napoli|Naples 40.85 14.27
  Puglia|Apulia 41.13 16.87
    Bari 41.13 16.87
  Sicilia|Sicily 38.12 13.36
    Palermo 38.12 13.36
    Catania 37.50 15.09
  Sardegna|Sardinia 39.22 9.12
    Cagliari 39.22 9.12
NL nl
  Noord-Holland|North Holland 52.52 4.79
    Amsterdam 52.37 4.90
    Haarlem 52.39 4.64
  Zuid-Holland|South Holland 52.00 4.50
    Rotterdam 51.92 4.48
    Den Haag|The Hague 52.07 4.30
  Utrecht 52.09 5.12
    Utrecht 52.09 5.12
  Noord-Brabant|North Brabant 51.56 5.09
    Eindhoven 51.44 5.48
  Gelderland 52.06 5.94
    Arnhem 51.98 5.91
  Groningen 53.22 6.57
    Groningen 53.22 6.57
AT de
  Wien|Vienna 48.21 16.37
  Niederösterreich|Lower Austria 48.22 15.76
    St. Pölten 48.20 15.62
  Oberösterreich|Upper Austria 48.12 13.88
    Linz 48.31 14.29
  Steiermark|Styria 47.25 15.17
    Graz 47.07 15.44
  Tirol|Tyrol 47.27 11.39
    Innsbruck 47.27 11.39
  Salzburg 47.81 13.05
  Kärnten|Carinthia 46.75 13.86
    Klagenfurt 46.62 14.31
  Vorarlberg 47.25 9.92
    Bregenz 47.50 9.75
  Burgenland 47.50 16.41
    Eisenstadt 47.85 16.52
CH de
  Zürich|Zurich 47.38 8.54
  Bern 46.95 7.45
  Basel-Stadt 47.56 7.59
  Genf|Geneva 46.20 6.14
  Waadt|Vaud 46.52 6.63
  Luzern|Lucerne 47.05 8.31
  Tessin|Ticino 46.00 8.95
PL pl
  Mazowieckie 52.23 21.01
    Warszawa|Warsaw 52.23 21.01
  Małopolskie 50.06 19.94
    Kraków 50.06 19.94
  Dolnośląskie 51.11 17.03
    Wrocław 51.11 17.03
  Wielkopolskie 52.41 16.93
    Poznań 52.41 16.93
  Pomorskie 54.35 18.65
    Gdańsk 54.35 18.65
`;
