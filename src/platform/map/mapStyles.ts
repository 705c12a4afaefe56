/** What the browser's map needs of CSS. The library's own sheet would be loaded with the first screen. */
export const mapStyles = `
.leaflet-container { position: absolute; inset: 0; z-index: 0; overflow: hidden; background: #e5efe3; touch-action: none;
  user-select: none; font: 11px sans-serif; -webkit-tap-highlight-color: transparent }
.leaflet-grab { cursor: grab }
.leaflet-pane, .leaflet-pane > svg, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon,
.leaflet-zoom-box { position: absolute; left: 0; top: 0 }
.leaflet-pane { z-index: 400 }
.leaflet-tile-pane { z-index: 200 }
.leaflet-marker-pane { z-index: 600 }
.leaflet-tile, .leaflet-pane > svg { pointer-events: none }
.leaflet-tile:not(.leaflet-tile-loaded) { visibility: hidden }
.leaflet-marker-icon { display: flex; width: max-content; translate: -50% -50% }
.leaflet-marker-icon[role=button] { cursor: pointer }
.leaflet-top, .leaflet-bottom { position: absolute; z-index: 1000 }
.leaflet-top { top: 10px }
.leaflet-bottom { bottom: 0 }
.leaflet-left { left: 10px }
.leaflet-right { right: 10px }
.leaflet-bar a { display: block; width: 44px; margin-bottom: 6px; border-radius: 8px; background: white; color: #001529;
  box-shadow: 0 1px 4px #0004; font: 22px/44px sans-serif; text-align: center; text-decoration: none }
.leaflet-control-scale-line { box-sizing: border-box; padding: 2px 5px; border: 2px solid #40505f; border-top: 0; white-space: nowrap }
.leaflet-control-attribution { padding: 0 5px; background: #fffc }
`;
